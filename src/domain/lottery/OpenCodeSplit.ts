import type { Json } from '../json/parseJson';
import { asListOf, asMap, member, readFlag, readText } from '../json/read';

/** One drawn number, or what stands between two of them. */
export interface OpenCodeSplit {
  readonly isNumber?: boolean | undefined;
  /** As it is shown: "07". */
  readonly value?: string | undefined;
  readonly animal?: string | undefined;
}

export const OpenCodeSplit = {
  fromJson(json: Json): OpenCodeSplit {
    const map = asMap(json);
    return {
      isNumber: readFlag(map, 'isNumber'),
      value: readText(map, 'value'),
      animal: readText(map, 'animal'),
    };
  },
};

export const readOpenCodeSplits = member(asListOf(OpenCodeSplit.fromJson));
