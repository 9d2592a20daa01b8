import type { Json, JsonMap } from './parseJson';
import { asMap } from './read';

/** A record beside the answer that it was read from, for what is handed on unchanged. */
export interface WithJson<T> {
  readonly record: T;
  readonly json: JsonMap;
}

export const withJson =
  <T>(read: (json: Json) => T) =>
  (json: Json): WithJson<T> => ({ record: read(json), json: asMap(json) });
