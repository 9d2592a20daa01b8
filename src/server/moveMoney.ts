import { HttpUtil, type Parameters } from './HttpUtil';
import { readNothing } from './readNotice';

/** Moves money between two balances on the server. The answer has no content. */
export const moveMoney = (
  method: string,
  params: Parameters = {},
  sessionId?: string,
): Promise<void> =>
  HttpUtil.call(method, '1.0', params, readNothing, { movesMoney: true, sessionId });

/**
 * Moves everything between the main balance and a game wallet. `sessionId` names the session that played, which may
 * have ended on this device.
 */
export const moveAll =
  (method: string) =>
  (sessionId?: string): Promise<void> =>
    moveMoney(method, {}, sessionId);
