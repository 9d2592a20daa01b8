import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

export const SignApi = {
  /** The daily sign-in. */
  userSign: () => HttpUtil.call('user.sign', '1.0', {}, readNotice),
};
