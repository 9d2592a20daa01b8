import type { Json } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import { type Account, accountKinds } from '../state/Accounts';
import { money } from '../state/money';
import { entry, type Methods, member, open } from './method';

const describeLogin = (account: Account): Json => ({
  id: account.id,
  loginTime: account.loginTime,
  nickName: account.name,
  agentAccount: account.agent,
  sid: account.sessionId,
  userGradeId: 1,
  userType: { code: account.kind, descrip: accountKinds[account.kind] },
});

export const sessionMethods: Methods = {
  'get.token': open([], () => crypto.randomUUID()),
  'get.auth': member([], ({ account }) => describeLogin(account)),
  login: entry(
    ['userName', 'loginPassword', 'captcha', 'token', 'isAutoLogin'],
    ({ params, state }) => {
      const account = state.accounts.find(params.userName);
      if (account?.password !== params.loginPassword)
        throw new Refusal('login_failed', '会员账号或登录密码错误');
      return describeLogin(state.accounts.begin(account));
    },
  ),
  logout: entry([], ({ state }, sessionId) => {
    if (sessionId) state.accounts.end(state.accounts.findBySession(sessionId));
    return true;
  }),
  'generate.trial.account': open(['token'], ({ state }) => {
    const free = (name: string) => !state.accounts.find(name);
    let number = 1001;
    while (!free(`try${number}`)) number += 1;
    return `try${number}`;
  }),
  'regist.trial': entry(['account', 'loginPassword', 'token'], ({ params, state }) =>
    describeLogin(
      state.accounts.begin(
        state.accounts.register(params.account, params.loginPassword, {
          kind: 101,
          balance: 2_000_000,
        }),
      ),
    ),
  ),
  'get.balance': member([], ({ state, account }) => {
    state.orders.settle();
    return money(account.balance);
  }),
  'check.weak.security': member([], () => []),
  'is.enable.google.code': member([], () => false),
  'has.withdraw.password': member([], () => false),
};
