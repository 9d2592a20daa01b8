/** What the server sends, once read. Integers longer than a double holds arrive as text. */
export type Json = null | boolean | number | string | readonly Json[] | JsonMap;
export interface JsonMap {
  readonly [key: string]: Json;
}

const longInteger = /[:[,]\s*-?\d{16,}/;
const textOrInteger = /"(?:[^"\\]|\\.)*"|-?\d+(?:\.\d+)?(?:[eE][-+]?\d+)?/g;

const keepLongInteger = (token: string) =>
  /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token;

/** Reads JSON text; an integer that a double would round becomes the text of its digits. */
export const parseJson = (text: string): Json =>
  JSON.parse(longInteger.test(text) ? text.replace(textOrInteger, keepLongInteger) : text);
