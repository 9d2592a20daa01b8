import type { Json, JsonMap } from './parseJson';
import { asMap } from './read';

/** A record with the answer that it was parsed from, for callers that forward the answer unchanged. */
export interface WithJson<T> {
  readonly record: T;
  readonly json: JsonMap;
}

export const withJson =
  <T>(read: (json: Json) => T) =>
  (json: Json): WithJson<T> => ({ record: read(json), json: asMap(json) });
