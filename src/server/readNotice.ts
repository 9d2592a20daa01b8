import type { Json } from '../domain/json/parseJson';

/** The server's message about a completed action. Never fails, whatever the answer contains. */
export const readNotice = (body: Json): string => (typeof body === 'string' ? body : '');

/** For calls whose answer has no content. */
export const readNothing = (): void => undefined;
