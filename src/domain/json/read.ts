import type { Json, JsonMap } from './parseJson';

/** An answer that isn't what its record expects. The message names the field, never the value. */
export class UnexpectedJsonError extends Error {
  override readonly name = 'UnexpectedJsonError';
  constructor(
    readonly field: string,
    readonly expected: string,
  ) {
    super(`${field}: expected ${expected}`);
  }
}

const fail = (field: string, expected: string): never => {
  throw new UnexpectedJsonError(field, expected);
};

/*
 * Each reader takes the map and the key, so that a failure names the field. Numbers are taken by value:
 * 2000 and 2000.0 are the same number and an integer may be written either way. A text is never a number.
 */
export const asMap = (json: Json | undefined, field = 'body'): JsonMap =>
  json !== null && typeof json === 'object' && !Array.isArray(json)
    ? (json as JsonMap)
    : fail(field, 'an object');

export const asList = (json: Json | undefined, field = 'body'): readonly Json[] =>
  Array.isArray(json) ? json : fail(field, 'a list');

const isAbsent = (value: Json | undefined): value is null | undefined =>
  value === undefined || value === null;

const typedRead =
  <T extends Json>(isExpected: (value: Json) => boolean, expected: string) =>
  (map: JsonMap, key: string): T | undefined => {
    const value = map[key];
    if (isAbsent(value)) return undefined;
    return isExpected(value) ? (value as T) : fail(key, expected);
  };

/* Typed reads: a missing key or null gives undefined, a value of another type fails. */
export const readText = typedRead<string>((value) => typeof value === 'string', 'a text');
export const readNumber = typedRead<number>((value) => typeof value === 'number', 'a number');
export const readInteger = typedRead<number>(Number.isInteger, 'a whole number');
export const readFlag = typedRead<boolean>((value) => typeof value === 'boolean', 'a truth value');

/** The value that `read` gave, or a failure that names the key when it is missing. */
export const required = <T>(
  read: (map: JsonMap, key: string) => T | undefined,
  map: JsonMap,
  key: string,
): T => read(map, key) ?? fail(key, 'a value');

/** A whole number written as a number or as text: 3 and "3". Must be there. */
export const readTolerantInteger = (map: JsonMap, key: string): number => {
  const text = String(map[key]);
  return /^[-+]?\d+$/.test(text) ? Number(text) : fail(key, 'a whole number');
};

/** A server id, sent as a number or as text, kept as the text of its digits so that none is ever rounded. */
export const readId = (map: JsonMap, key: string): string => {
  const text = String(map[key]);
  return /^-?\d+$/.test(text) ? text : fail(key, 'an id');
};
