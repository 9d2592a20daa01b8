import { HttpUtil, type Parameters } from './HttpUtil';
import { readNothing } from './readNotice';

/** Moves money between two balances that the server keeps. Only the success counts. */
export const moveMoney = (
  method: string,
  params: Parameters = {},
  sessionId?: string,
): Promise<void> =>
  HttpUtil.call(method, '1.0', params, readNothing, { movesMoney: true, sessionId });

/**
 * The call that moves all there is between the main balance and a game wallet. A game's money comes back to the session
 * that has played, so whoever has left that names it.
 */
export const moveAll =
  (method: string) =>
  (sessionId?: string): Promise<void> =>
    moveMoney(method, {}, sessionId);
