import { member, readFlag, readLabel, readText, readTolerantInteger } from '../json/read';
import { record } from '../json/record';
import { shorten } from '../text/shorten';

/** A value of a server enumeration. The client has no table of codes and shows `descrip`. */
export interface Enum extends ReturnType<typeof Enum.fromJson> {}
export const Enum = {
  fromJson: record({
    code: readTolerantInteger,
    descrip: (map, key) => shorten(readLabel(map, key), 200),
    descrip1: readText,
    descrip2: readText,
    waitingApproval: readFlag,
  }),
};

export const readEnum = member(Enum.fromJson);
