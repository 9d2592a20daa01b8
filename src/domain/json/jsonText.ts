import { type Json, parseJson } from './parseJson';
import { asText, member, UnexpectedJsonError } from './read';

/** Reads JSON text that stands where a value was expected. */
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

/** A member that the server sends as the JSON text of what it holds. */
export const readJsonText = <T>(read: (json: Json) => T) => member(asJsonText(read));
