import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, readMap, required } from '../json/read';
import { Money, readMoney } from '../money/Money';
import { readGameName } from './GameBet';

/** A sports bet with SBO. */
export interface SboBet {
  /** The last part of the provider's number, which is the bet's own. */
  readonly billNo: string;
  readonly betTime: number;
  readonly gameName: string;
  readonly round: string;
  readonly betAmount: Money;
  /** Won or, below zero, lost, in 元. */
  readonly netAmount: number;
  readonly username: string;
}

export const SboBet = {
  fromJson(json: Json): SboBet {
    const map = asMap(json);
    return {
      billNo: readFigure(map, 'billNo').split('_').at(-1) ?? '',
      betTime: required(readInteger, map, 'betTime'),
      gameName: readGameName(map, 'gameType'),
      round: readFigure(map, 'round'),
      betAmount: readMoney(map, 'betAmount') ?? Money.zero,
      netAmount: Number(readFigure(readMap(map, 'netAmount') ?? {}, 'amount')),
      username: readFigure(map, 'username'),
    };
  },
};
