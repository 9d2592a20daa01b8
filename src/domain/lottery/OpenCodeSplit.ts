import { orElse, readFlag, readListOf, readText } from '../json/read';
import { record } from '../json/record';

/** One drawn number, or what stands between two of them. */
export interface OpenCodeSplit extends ReturnType<typeof OpenCodeSplit.fromJson> {}
export const OpenCodeSplit = {
  fromJson: record({
    isNumber: readFlag,
    /** As it is shown: "07". */
    value: orElse(readText, '-'),
    animal: readText,
  }),
};

export const readOpenCodeSplits = readListOf(OpenCodeSplit.fromJson);
