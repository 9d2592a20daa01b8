import { member, readLabel, readTolerantInteger } from '../json/read';
import { record } from '../json/record';
import { shorten } from '../text/shorten';

/** A value of a server enumeration. The client has no table of codes and shows `descrip`. */
export interface Enum extends ReturnType<typeof Enum.fromJson> {}
export const Enum = {
  fromJson: record({
    code: readTolerantInteger,
    descrip: (map, key) => shorten(readLabel(map, key), 200),
  }),
};

export const readEnum = member(Enum.fromJson);
