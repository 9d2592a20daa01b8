import { type Json, parseJson } from './parseJson';
import { asText, member, UnexpectedJsonError } from './read';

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

/** Reads a member whose value is JSON text. */
export const readJsonText = <T>(read: (json: Json) => T) => member(asJsonText(read));
