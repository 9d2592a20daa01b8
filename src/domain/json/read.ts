import { type Json, type JsonMap, parseJson } from './parseJson';

/** An answer that doesn't match its record. The message names the field, never the value. */
export class UnexpectedJsonError extends Error {
  override readonly name = 'UnexpectedJsonError';
  /** `field` is the path to the value, such as "data.3.state.code"; empty for the answer itself. */
  constructor(
    readonly field: string,
    readonly expected: string,
  ) {
    super(`${field || 'body'}: expected ${expected}`);
  }
}

const fail = (field: string, expected: string): never => {
  throw new UnexpectedJsonError(field, expected);
};

/** Reads a value of an object or list. Errors name its path. */
const readWithin = <V, T>(field: string | number, value: V, read: (value: V) => T): T => {
  try {
    return read(value);
  } catch (error) {
    if (!(error instanceof UnexpectedJsonError)) throw error;
    return fail(error.field ? `${field}.${error.field}` : String(field), error.expected);
  }
};

export const asMap = (json: Json | undefined, field = ''): JsonMap =>
  json !== null && typeof json === 'object' && !Array.isArray(json)
    ? (json as JsonMap)
    : fail(field, 'an object');

export const asList = (json: Json | undefined, field = ''): readonly Json[] =>
  Array.isArray(json) ? json : fail(field, 'a list');

export const asText = (json: Json): string =>
  typeof json === 'string' ? json : fail('', 'a text');

export const asNumber = (json: Json): number =>
  typeof json === 'number' ? json : fail('', 'a number');

export const asFlag = (json: Json): boolean =>
  typeof json === 'boolean' ? json : fail('', 'a truth value');

/** Parses a list with one reader for its rows. */
export const asListOf =
  <T>(read: (row: Json) => T) =>
  (json: Json): readonly T[] =>
    asList(json).map((row, index) => readWithin(index, row, read));

/** Parses a value that arrives as JSON text. */
export const asJsonText =
  <T>(read: (json: Json) => T) =>
  (text: Json): T => {
    let json: Json;
    try {
      json = parseJson(asText(text));
    } catch (error) {
      throw error instanceof UnexpectedJsonError ? error : new UnexpectedJsonError('', 'JSON text');
    }
    return read(json);
  };

/** Reads one member of an object. */
export type ReadMember<T> = (map: JsonMap, key: string) => T;

/** Reads a member with a reader for its value. A missing key or null reads as undefined. */
export const member =
  <T>(read: (value: Json) => T): ReadMember<T | undefined> =>
  (map, key) => {
    const value = map[key];
    return value === undefined || value === null ? undefined : readWithin(key, value, read);
  };

/* Readers for each type. 2000 and 2000.0 are the same number and both count as an integer. A text is never a number. */
export const readText = member(asText);
export const readFlag = member(asFlag);
export const readNumber = member(asNumber);
export const readInteger = member((value) =>
  Number.isInteger(value) ? asNumber(value) : fail('', 'a whole number'),
);
export const readMap = member((value) => asMap(value));
export const readList = member((value) => asList(value));
export const readListOf = <T>(read: (row: Json) => T) => member(asListOf(read));
export const readJsonText = <T>(read: (json: Json) => T) => member(asJsonText(read));

/** Returns what `read` returns, or throws an error with the key if that is undefined. */
export const required = <T>(read: ReadMember<T | undefined>, map: JsonMap, key: string): T =>
  read(map, key) ?? fail(key, 'a value');

/** Reads a required member. */
export const needed =
  <T>(read: ReadMember<T | undefined>): ReadMember<T> =>
  (map, key) =>
    required(read, map, key);

/** Reads an optional member with a default value. */
export const orElse =
  <T>(read: ReadMember<T | undefined>, fallback: NoInfer<T>): ReadMember<T> =>
  (map, key) =>
    read(map, key) ?? fallback;

/** Reads an unreadable member as undefined. For what other members write: it mustn't cost the rest of the record. */
export const ifReadable =
  <T>(read: ReadMember<T>): ReadMember<T | undefined> =>
  (map, key) => {
    try {
      return read(map, key);
    } catch {
      return undefined;
    }
  };

/** Reads a member under another name or deeper inside, such as "lastDetail.expect". */
export const from = <T>(path: string, read: ReadMember<T>): ReadMember<T> => {
  const [key = '', ...inner] = path.split('.');
  if (inner.length === 0) return (map) => read(map, key);
  const readInner = from(inner.join('.'), read);
  return (map) => readWithin(key, map[key] ?? {}, (json) => readInner(asMap(json), ''));
};

/** Parses an integer, written as a number or as text: 3 and "3". */
export const asTolerantInteger = (json: Json | undefined): number =>
  /^[-+]?\d+$/.test(String(json)) ? Number(json) : fail('', 'a whole number');

export const readTolerantInteger = (map: JsonMap, key: string): number =>
  readWithin(key, map[key], asTolerantInteger);

/** Parses a server id (number or text) to a text of digits, so that it is never rounded. */
export const asId = (json: Json | undefined): string =>
  /^-?\d+$/.test(String(json)) ? String(json) : fail('', 'an id');

export const readId = (map: JsonMap, key: string): string => readWithin(key, map[key], asId);

export const readOptionalId = member(asId);

/** Parses a number or text for display only, as the server wrote it. */
export const asFigure = (json: Json): string =>
  typeof json === 'number' ? String(json) : asText(json);

/* Reads a text for display only. A missing one is empty. */
export const readLabel = orElse(readText, '');
export const readFigure = orElse(member(asFigure), '');

/** Reads a switch: on only if it is exactly true. */
export const readSwitch = (map: JsonMap, key: string): boolean => map[key] === true;

/** Texts by key. */
export const asFigures = (json: Json): Readonly<Record<string, string>> =>
  Object.fromEntries(Object.keys(asMap(json)).map((key) => [key, readFigure(asMap(json), key)]));
