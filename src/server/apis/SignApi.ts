import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

export const SignApi = {
  /** The daily sign-in, which earns money. */
  userSign: () => HttpUtil.call('user.sign', '1.0', {}, readNotice, { movesMoney: true }),
};
