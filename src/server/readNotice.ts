import type { Json } from '../domain/json/parseJson';

/** The server's words on what it has done. It is done whatever they are, so they never fail the call. */
export const readNotice = (body: Json): string => (typeof body === 'string' ? body : '');

/** For calls of which only the success counts. */
export const readNothing = (): void => undefined;
