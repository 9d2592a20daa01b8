import type { JsonMap } from '../json/parseJson';
import { readText } from '../json/read';
import { shorten } from '../text/shorten';

/** Control characters that reverse the writing direction, also of the text that follows. */
const turns = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Cuts a name to 50 characters. Removes control characters, which could garble the sentence around it. */
export const cutName = (name: string) => shorten(name, 50).replace(turns, '');

/** Reads a name or another short text by a member. */
export const readName = (map: JsonMap, key: string) => {
  const name = readText(map, key);
  return name && cutName(name);
};
