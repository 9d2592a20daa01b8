import { orElse, readFlag, readListOf, readText } from '../json/read';
import { record } from '../json/record';

/** A drawn number, or the sign between two numbers. */
export interface OpenCodeSplit extends ReturnType<typeof OpenCodeSplit.fromJson> {}
export const OpenCodeSplit = {
  fromJson: record({
    isNumber: readFlag,
    /** As displayed: "07". */
    value: orElse(readText, '-'),
    animal: readText,
  }),
};

export const readOpenCodeSplits = readListOf(OpenCodeSplit.fromJson);
