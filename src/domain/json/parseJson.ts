/** A parsed server answer. Integers too long for a double become texts. */
export type Json = null | boolean | number | string | readonly Json[] | JsonMap;
export interface JsonMap {
  readonly [key: string]: Json;
}

const longInteger = /[:[,]\s*-?\d{16,}/;
/** The closing quote is optional: searching for a missing one from every quote takes minutes on hostile text. */
const textOrInteger = /"(?:[^"\\]|\\.)*"?|-?\d+(?:\.\d+)?(?:[eE][-+]?\d+)?/g;

const keepLongInteger = (token: string) =>
  /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token;

/** Parses JSON text. An integer that a double would round becomes a text of its digits. */
export const parseJson = (text: string): Json =>
  JSON.parse(longInteger.test(text) ? text.replace(textOrInteger, keepLongInteger) : text);
