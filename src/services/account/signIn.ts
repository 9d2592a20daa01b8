import { SignApi } from '../../server/apis/SignApi';
import { pay } from '../payments/pay';

/** Makes the daily sign-in, which the platform rewards with money. */
export const signIn = () =>
  pay({
    kind: 'signIn',
    name: '签到',
    readMessage: (notice) => notice || '操作成功',
    send: SignApi.userSign,
  });
