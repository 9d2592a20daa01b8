/*
 * Reads a promotion from JSON, refusing it without a valid id or either time, while missing texts
 * become empty.
 */
import { needed, readId, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** A promotion. */
export interface Activitie extends ReturnType<typeof Activitie.fromJson> {}
export const Activitie = {
  fromJson: record({
    id: readId,
    title: readLabel,
    startTime: needed(readInteger),
    endTime: needed(readInteger),
    /** Address of the picture. */
    litpic: readLabel,
    briefly: readLabel,
  }),
};
