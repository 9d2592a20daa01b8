import type { Json, JsonMap } from '../json/parseJson';
import { asMap, readFigure, readInteger, readMap, required } from '../json/read';
import { Money, readMoney } from '../money/Money';

/** A bet on an electronic or live game of an outside provider. */
export interface GameBet {
  readonly billNo: string;
  readonly betTime: number;
  readonly gameName: string;
  readonly gameCode: string;
  /** The round of a live table; empty where the provider counts none. */
  readonly roundNo: string;
  readonly betAmount: Money;
  /** Won or, below zero, lost. */
  readonly netAmount: Money;
  /** "HSR" is a payout in any case. */
  readonly dataType: string;
  /** Who placed it; empty in the user's own records. */
  readonly userName: string;
}

/** The game's name where the provider's games are known, else the provider's own code for it. */
export const readGameName = (map: JsonMap, codeKey: string): string => {
  const gameInfo = readMap(map, 'gameInfo');
  return gameInfo ? readFigure(gameInfo, 'gameName') : readFigure(map, codeKey);
};

export const GameBet = {
  fromJson(json: Json): GameBet {
    const map = asMap(json);
    return {
      billNo: readFigure(map, 'billNo'),
      betTime: required(readInteger, map, 'betTime'),
      gameName: readGameName(map, 'gameType'),
      gameCode: readFigure(map, 'gameCode'),
      roundNo: '',
      betAmount: readMoney(map, 'betAmount') ?? Money.zero,
      netAmount: readMoney(map, 'netAmount') ?? Money.zero,
      dataType: readFigure(map, 'dataType'),
      userName: readFigure(map, 'playerName'),
    };
  },

  /** BB names the same things in its own way. */
  fromBBliveJson(json: Json): GameBet {
    const map = asMap(json);
    return {
      billNo: readFigure(map, 'wagersId'),
      betTime: required(readInteger, map, 'wagersDate'),
      gameName: readGameName(map, 'gameType'),
      gameCode: '',
      roundNo: readFigure(map, 'roundNo'),
      betAmount: readMoney(map, 'betAmount') ?? Money.zero,
      netAmount: readMoney(map, 'payoff') ?? Money.zero,
      dataType: '',
      userName: readFigure(map, 'userName'),
    };
  },
};
