import type { JsonMap } from '../json/parseJson';
import { from, readFigure, readInteger, readMap } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';

/** The game's name where the provider's games are known, else the provider's own code for it. */
export const readGameName = (map: JsonMap, codeKey: string): string => {
  const gameInfo = readMap(map, 'gameInfo');
  return gameInfo ? readFigure(gameInfo, 'gameName') : readFigure(map, codeKey);
};

/** A bet on an electronic or live game of an outside provider. */
export interface GameBet extends ReturnType<typeof GameBet.fromJson> {}
export const GameBet = {
  fromJson: record({
    billNo: readFigure,
    betTime: readInteger,
    gameName: from('gameType', readGameName),
    gameCode: readFigure,
    /** The round of a live table; empty where the provider counts none. */
    roundNo: () => '',
    betAmount: readSum,
    /** Won or, below zero, lost. */
    netAmount: readSum,
    /** "HSR" is a payout in any case. */
    dataType: readFigure,
    /** Who placed it; empty in the user's own records. */
    userName: from('playerName', readFigure),
  }),

  /** BB names the same things in its own way. */
  fromBBliveJson: record({
    billNo: from('wagersId', readFigure),
    betTime: from('wagersDate', readInteger),
    gameName: from('gameType', readGameName),
    gameCode: () => '',
    roundNo: readFigure,
    betAmount: readSum,
    netAmount: from('payoff', readSum),
    dataType: () => '',
    userName: readFigure,
  }),
};
