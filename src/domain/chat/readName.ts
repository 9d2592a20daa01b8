import type { JsonMap } from '../json/parseJson';
import { readText } from '../json/read';

/** Signs that turn the direction of writing, also of whatever stands behind them. */
const turns = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** The name of a person or group. Whoever chose it doesn't decide how the sentences read that it stands in. */
export const readName = (map: JsonMap, key: string) => readText(map, key)?.replace(turns, '');
