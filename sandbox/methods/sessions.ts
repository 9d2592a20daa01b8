/*
 * Registers accounts and opens and ends their sessions. Logging in, confirming a dynamic code,
 * registering and starting a trial all finish with accounts.begin and describeLogin, so the client
 * gets the same answer from each. With a bound dynamic code, login takes two calls: the first
 * prepares the account and refuses, the second finds it again by sid and checks the code. A
 * captcha is created for a token and later checked against that token.
 */
import { drawDigits } from '../pictures/drawDigits';
import { Refusal } from '../protocol/Refusal';
import { type Account, accountKinds, checkDynamicCode, checkNewPassword } from '../state/Accounts';
import type { State } from '../state/State';
import { entry, type Methods, member, open } from './method';

/**
 * The session id and the login time are read from the account, so the login methods pass in what
 * begin returns. Without any logins, loginTime is undefined.
 */
const describeLogin = (account: Account) => ({
  id: account.id,
  loginTime: account.logins[0]?.time,
  nickName: account.name,
  agentAccount: account.agent,
  sid: account.sessionId,
  userGradeId: 1,
  userType: { code: account.kind, descrip: accountKinds[account.kind] },
});

/** Gives a new member a starting balance. */
const welcome = ({ ledger }: State, account: Account): Account => {
  // 2,000,000 thousandths are 2000.00. The kind CASH_GIFT makes the settlement report count the
  // sum as a gift.
  ledger.change(account, 2_000_000, 'CASH_GIFT', '新人礼金');
  return account;
};

/**
 * Object() turns a missing setting into an empty object, which reads as off. Just the value true
 * switches on, not the text 'true' or 1.
 */
const hasSwitch = ({ settings }: State, setting: string, name: string) =>
  Object(settings[setting])[name] === true;

export const sessionMethods: Methods = {
  'get.token': open([], () => crypto.randomUUID()),

  'get.captcha': open(
    ['token'],
    ({ params, state }) =>
      `data:image/png;base64,${drawDigits(state.captchas.create(params.token))}`,
  ),

  'get.auth': member([], ({ account }) => describeLogin(account)),

  login: entry(
    ['userName', 'loginPassword', 'captcha', 'token', 'isAutoLogin'],
    ({ params, state, source }) => {
      if (hasSwitch(state, 'USER_LOGIN', 'needCaptcha'))
        state.captchas.check(params.token, params.captcha);
      const account = state.accounts.find(params.userName);
      // An unknown name gives undefined, which differs from the password sent, so both mistakes
      // share one refusal. Passing this line also proves that account exists.
      if (account?.password !== params.loginPassword)
        throw new Refusal('login_failed', '会员账号或登录密码错误');
      // No session is opened yet. The refusal carries the result of prepare as its message for the
      // second step.
      if (account.isSecretBound)
        throw new Refusal('NEED_GOOGLE_CODE', state.accounts.prepare(account));
      return describeLogin(state.accounts.begin(account, source));
    },
  ),

  'google.code.login': entry(['sid', 'googleCode'], ({ params, state, source }) => {
    const account = state.accounts.findPrepared(params.sid);
    checkDynamicCode(account, params.googleCode);
    return describeLogin(state.accounts.begin(account, source));
  }),

  regist: entry(
    [
      'account',
      'loginPassword',
      'confirmPassword',
      'agentAccount',
      'captcha',
      'trueName',
      'contactQQ',
      'contactWeixin',
      'contactMobile',
      'contactEmail',
      'token',
    ],
    ({ params, state, source }) => {
      if (!hasSwitch(state, 'USER_REGISTER', 'openUserRegister'))
        throw new Refusal('register_closed', '对不起，系统已关闭注册功能');
      if (hasSwitch(state, 'USER_REGISTER', 'openCaptcha'))
        state.captchas.check(params.token, params.captcha);
      // The agent is optional, but a given name must exist.
      if (params.agentAccount && !state.accounts.find(params.agentAccount))
        throw new Refusal('agent_unknown', '推荐人账号不存在');
      // The rest also holds account, captcha and token, so the contact fields are picked one by
      // one below; passing it on whole would store those too.
      const { loginPassword, confirmPassword, agentAccount, trueName, ...contacts } = params;
      checkNewPassword(loginPassword, confirmPassword);
      const { contactQQ, contactWeixin, contactMobile, contactEmail } = contacts;
      const account = state.accounts.register(params.account, loginPassword, {
        agent: agentAccount,
        contacts: { trueName, contactQQ, contactWeixin, contactMobile, contactEmail },
      });
      return describeLogin(state.accounts.begin(welcome(state, account), source));
    },
  ),

  'regist.by.agent': member(
    ['account', 'loginPassword', 'confirmPassword', 'captcha', 'token'],
    ({ params, state, account }) => {
      // Unlike in regist, the captcha is needed whatever the settings say.
      state.captchas.check(params.token, params.captcha);
      checkNewPassword(params.loginPassword, params.confirmPassword);
      const profile = { agent: account.name };
      // The new account is not passed to begin, so the agent's request opens no session for it.
      welcome(state, state.accounts.register(params.account, params.loginPassword, profile));
      return true;
    },
  ),

  'generate.trial.account': open(['token'], ({ state }) => state.accounts.createTrialName()),

  'regist.trial': entry(['account', 'loginPassword', 'token'], ({ params, state, source }) => {
    // Without as const, the type of 101 would widen to number.
    const profile = { kind: 101 } as const;
    const account = state.accounts.register(params.account, params.loginPassword, profile);
    return describeLogin(state.accounts.begin(welcome(state, account), source));
  }),

  logout: entry([], ({ state }, sessionId) => {
    const account = state.accounts.findOpen(sessionId);
    // A session that is already gone is no error, so logging out twice also answers true.
    if (account) state.accounts.end(account);
    return true;
  }),
};
