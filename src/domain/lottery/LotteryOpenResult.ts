import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, readLabel } from '../json/read';
import { type OpenCodeSplit, readOpenCodeSplits } from './OpenCodeSplit';

/** A past draw with its numbers. */
export interface LotteryOpenResult {
  readonly id: string;
  readonly expect: string;
  readonly shortExpect: string;
  readonly lotteryCode: string;
  readonly lotteryId?: number | undefined;
  readonly opencode: string;
  readonly realOpentime?: number | undefined;
  readonly listOpenCodeSplit: readonly OpenCodeSplit[];
  readonly animalYear: string;
}

export const LotteryOpenResult = {
  fromJson(json: Json): LotteryOpenResult {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      expect: readLabel(map, 'expect'),
      shortExpect: readLabel(map, 'shortExpect'),
      lotteryCode: readLabel(map, 'lotteryCode'),
      lotteryId: readInteger(map, 'lotteryId'),
      opencode: readLabel(map, 'opencode'),
      realOpentime: readInteger(map, 'realOpentime'),
      listOpenCodeSplit: readOpenCodeSplits(map, 'listOpenCodeSplit') ?? [],
      animalYear: readLabel(map, 'animalYear'),
    };
  },
};
