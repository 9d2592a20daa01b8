import { HttpUtil, type Parameters } from './HttpUtil';
import { readNothing } from './readNotice';

/** Moves money between two balances that the server keeps. Only the success counts. */
export const moveMoney = (method: string, params: Parameters = {}): Promise<void> =>
  HttpUtil.call(method, '1.0', params, readNothing, { movesMoney: true });
