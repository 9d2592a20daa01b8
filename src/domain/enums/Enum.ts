import { member, readFlag, readLabel, readText, readTolerantInteger } from '../json/read';
import { record } from '../json/record';

/** One value of a server enumeration. The client keeps no table of codes; it shows `descrip`. */
export interface Enum extends ReturnType<typeof Enum.fromJson> {}
export const Enum = {
  fromJson: record({
    code: readTolerantInteger,
    descrip: readLabel,
    descrip1: readText,
    descrip2: readText,
    waitingApproval: readFlag,
  }),
};

export const readEnum = member(Enum.fromJson);
