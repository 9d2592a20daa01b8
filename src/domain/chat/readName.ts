import type { JsonMap } from '../json/parseJson';
import { readText } from '../json/read';

/** Control characters that reverse the writing direction, also of the text that follows. */
const turns = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/**
 * Reads the name of a person or group. Control characters are removed, since they could garble the sentence around the
 * name.
 */
export const readName = (map: JsonMap, key: string) => readText(map, key)?.replace(turns, '');
