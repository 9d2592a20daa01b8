import type { Json } from '../json/parseJson';
import { asFigures, asListOf, asMap, member, required } from '../json/read';
import { LotteryOpenResult } from './LotteryOpenResult';

/** The latest draws of a lottery, newest first. */
export interface LatelyOpenResults {
  readonly openResultList: readonly LotteryOpenResult[];
  /** The zodiac sign of each ball, where the lottery has such signs. */
  readonly hk6BarAnimal?: Readonly<Record<string, string>> | undefined;
}

export const readOpenResultList = member(asListOf(LotteryOpenResult.fromJson));

export const LatelyOpenResults = {
  fromJson(json: Json): LatelyOpenResults {
    const map = asMap(json);
    return {
      openResultList: required(readOpenResultList, map, 'openResultList'),
      hk6BarAnimal: member(asFigures)(map, 'hk6BarAnimal'),
    };
  },
};
