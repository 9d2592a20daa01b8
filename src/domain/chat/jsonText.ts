import { type Json, parseJson } from '../json/parseJson';
import { asText, member, UnexpectedJsonError } from '../json/read';

/** A member that the server sends as the JSON text of what it holds. */
export const readJsonText = <T>(read: (json: Json) => T) =>
  member((value) => {
    const text = asText(value);
    let json: Json;
    try {
      json = parseJson(text);
    } catch {
      throw new UnexpectedJsonError('', 'JSON text');
    }
    return read(json);
  });
