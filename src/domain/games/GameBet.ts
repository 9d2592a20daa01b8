import type { JsonMap } from '../json/parseJson';
import { from, readFigure, readInteger, readMap } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';

/** Returns the game's name, or the provider's code if the game is unknown. */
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
    /** The round of a live game. Empty if the provider has no rounds. */
    roundNo: () => '',
    betAmount: readSum,
    /** The win, or the loss as a negative amount. */
    netAmount: readSum,
    /** "HSR" always means a payout. */
    dataType: readFigure,
    /** The member's name. Empty in the user's own records. */
    userName: from('playerName', readFigure),
  }),

  /** BB uses other names for the same fields. */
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
