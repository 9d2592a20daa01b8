import type { Json } from '../json/parseJson';
import { asFigures, asListOf, asMap, member } from '../json/read';
import { LotteryOpenResult } from './LotteryOpenResult';

/** The latest draws of a lottery, newest first. */
export interface LatelyOpenResults {
  readonly openResultList?: readonly LotteryOpenResult[] | undefined;
  /** The zodiac sign of each ball, where the lottery has such signs. */
  readonly hk6BarAnimal?: Readonly<Record<string, string>> | undefined;
}

export const readOpenResultList = member(asListOf(LotteryOpenResult.fromJson));

export const LatelyOpenResults = {
  fromJson(json: Json): LatelyOpenResults {
    const map = asMap(json);
    return {
      openResultList: readOpenResultList(map, 'openResultList'),
      hk6BarAnimal: member(asFigures)(map, 'hk6BarAnimal'),
    };
  },
};
