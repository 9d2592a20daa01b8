import type { Json, JsonMap } from './parseJson';

/** An answer that isn't what its record expects. The message names the field, never the value. */
export class UnexpectedJsonError extends Error {
  override readonly name = 'UnexpectedJsonError';
  /** `field` is the whole way to the value, as in "data.3.state.code"; empty for the answer itself. */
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

/** Reads what an object or list holds under `field`. */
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

/** Reads every row of a list that is itself the answer or a member. */
export const asListOf =
  <T>(read: (row: Json) => T) =>
  (json: Json): readonly T[] =>
    asList(json).map((row, index) => readWithin(index, row, read));

/** Reads what an object holds under a key. */
export type ReadMember<T> = (map: JsonMap, key: string) => T;

/** The read of a member by the reader of its value: a missing key or null gives undefined. */
export const member =
  <T>(read: (value: Json) => T): ReadMember<T | undefined> =>
  (map, key) => {
    const value = map[key];
    return value === undefined || value === null ? undefined : readWithin(key, value, read);
  };

/*
 * Typed reads. Numbers are taken by value: 2000 and 2000.0 are the same number and an integer may be written
 * either way. A text is never a number.
 */
export const readText = member(asText);
export const readFlag = member(asFlag);
export const readNumber = member(asNumber);
export const readInteger = member((value) =>
  Number.isInteger(value) ? asNumber(value) : fail('', 'a whole number'),
);
export const readMap = member((value) => asMap(value));
export const readList = member((value) => asList(value));
export const readListOf = <T>(read: (row: Json) => T) => member(asListOf(read));

/** The value that `read` gave, or a failure that names the key when it is missing. */
export const required = <T>(read: ReadMember<T | undefined>, map: JsonMap, key: string): T =>
  read(map, key) ?? fail(key, 'a value');

/** The read of a member that can't be missing. */
export const needed =
  <T>(read: ReadMember<T | undefined>): ReadMember<T> =>
  (map, key) =>
    required(read, map, key);

/** The read of a member that stands for `fallback` where it is missing. */
export const orElse =
  <T>(read: ReadMember<T | undefined>, fallback: NoInfer<T>): ReadMember<T> =>
  (map, key) =>
    read(map, key) ?? fallback;

/** The read of a member that the server names otherwise or keeps further inside, as in "lastDetail.expect". */
export const from = <T>(path: string, read: ReadMember<T>): ReadMember<T> => {
  const [key = '', ...inner] = path.split('.');
  if (inner.length === 0) return (map) => read(map, key);
  const readInner = from(inner.join('.'), read);
  return (map) => readWithin(key, map[key] ?? {}, (json) => readInner(asMap(json), ''));
};

/** A whole number written as a number or as text: 3 and "3". */
export const asTolerantInteger = (json: Json | undefined): number =>
  /^[-+]?\d+$/.test(String(json)) ? Number(json) : fail('', 'a whole number');

export const readTolerantInteger = (map: JsonMap, key: string): number =>
  readWithin(key, map[key], asTolerantInteger);

/** A server id, sent as a number or as text, kept as the text of its digits so that none is ever rounded. */
export const asId = (json: Json | undefined): string =>
  /^-?\d+$/.test(String(json)) ? String(json) : fail('', 'an id');

export const readId = (map: JsonMap, key: string): string => readWithin(key, map[key], asId);

export const readOptionalId = member(asId);

/** A value that is only shown: text or number, as the server wrote it. */
export const asFigure = (json: Json): string =>
  typeof json === 'number' ? String(json) : asText(json);

/* What is only shown reads as the empty text where it is absent. */
export const readLabel = orElse(readText, '');
export const readFigure = orElse(member(asFigure), '');

/** A switch is on only when it is exactly true. */
export const readSwitch = (map: JsonMap, key: string): boolean => map[key] === true;

/** Texts by key. */
export const asFigures = (json: Json): Readonly<Record<string, string>> =>
  Object.fromEntries(Object.keys(asMap(json)).map((key) => [key, readFigure(asMap(json), key)]));
