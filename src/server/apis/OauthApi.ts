import { RuntimeData } from '../../device/RuntimeData';
import { AuthInfo } from '../../domain/account/AuthInfo';
import { BaseUserInfo } from '../../domain/account/BaseUserInfo';
import { GoogleSecretKey } from '../../domain/account/GoogleSecretKey';
import { LoginLog } from '../../domain/account/LoginLog';
import { WeakSecurityPrompt } from '../../domain/account/WeakSecurityPrompt';
import { asFlag, asListOf, asText } from '../../domain/json/read';
import { BalanceLog } from '../../domain/money/BalanceLog';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageRequest } from '../../domain/paging/Paginator';
import { HttpUtil, type Parameters } from '../HttpUtil';
import { readNothing, readNotice } from '../readNotice';

type NewPassword = { oldpwd: string; newpwd: string; repwd: string; googleCode: string };
type NewAccount = { account: string; loginPassword: string; confirmPassword: string };

/** Connects a picture code with the request that uses it. */
const clientToken = () => ({ token: RuntimeData.get('token') });

let pendingLogins = 0;

/** Whether a login is waiting for its answer. The server may already have ended the account's last session. */
export const isLoggingIn = () => pendingLogins > 0;

const sendLogin = async (method: string, params: Parameters) => {
  pendingLogins += 1;
  try {
    return await HttpUtil.call(method, '1.0', params, AuthInfo.fromJson);
  } finally {
    pendingLogins -= 1;
  }
};

export const OauthApi = {
  getToken: () => HttpUtil.call('get.token', '1.0', {}, asText),

  /** The picture code as a data URL. */
  getCaptcha: () => HttpUtil.call('get.captcha', '1.0', clientToken(), asText),

  login: (params: { userName: string; loginPassword: string; captcha: string }) =>
    sendLogin('login', { ...params, ...clientToken(), isAutoLogin: true }),

  /** The second step of a login. `sid` is the message of the first step's refusal. */
  googleCodeLogin: (params: { sid: string; googleCode: string }) =>
    sendLogin('google.code.login', params),

  register: (
    params: NewAccount & {
      agentAccount: string;
      captcha: string;
      trueName: string;
      contactQQ: string;
      contactWeixin: string;
      contactMobile: string;
      contactEmail: string;
    },
  ) => HttpUtil.call('regist', '1.0', { ...params, ...clientToken() }, AuthInfo.fromJson),

  /** Returns a name for a trial account. */
  generateTrialAccount: () => HttpUtil.call('generate.trial.account', '1.0', clientToken(), asText),

  registerTrial: (params: { account: string; loginPassword: string }) =>
    HttpUtil.call('regist.trial', '1.0', { ...params, ...clientToken() }, AuthInfo.fromJson),

  /** Opens an account for an invited user. */
  registerByAgent: (params: NewAccount & { captcha: string }) =>
    HttpUtil.call('regist.by.agent', '1.0', { ...params, ...clientToken() }, readNothing),

  /** The login of the stored session. */
  getAuth: () => HttpUtil.call('get.auth', '1.0', {}, AuthInfo.fromJson),

  /** Ends the given or the present session. Never fails, since the device forgets the login anyway. */
  logout: (sessionId?: string): Promise<true> =>
    HttpUtil.call('logout', '1.0', {}, readNothing, { sessionId }).then(
      () => true,
      () => true,
    ),

  getBalance: () =>
    HttpUtil.call('get.balance', '1.0', {}, (body) =>
      body === null ? Money.fromCent(0) : Money.fromJson(body),
    ),

  getBaseUserInfo: () => HttpUtil.call('get.base.user.info', '1.0', {}, BaseUserInfo.fromJson),

  getBalanceLogs: (
    params: PageRequest & { logType: string; startTime?: string; endTime?: string },
  ) => HttpUtil.call('get.balance.logs', '1.0', params, PageResult.of(BalanceLog.fromJson)),

  getLoginLogs: (params: PageRequest) =>
    HttpUtil.call('get.login.logs', '1.0', params, PageResult.of(LoginLog.fromJson)),

  saveLoginPassword: (params: NewPassword) =>
    HttpUtil.call('save.login.password', '1.0', params, readNothing),

  saveWithdrawPassword: (params: NewPassword) =>
    HttpUtil.call('save.withdraw.password', '1.0', params, readNothing),

  /** Throws if the password is wrong. */
  verifyWithdrawPassword: (withdrawPassword: string) =>
    HttpUtil.call('verify.withdraw.password', '1.0', { withdrawPassword }, readNothing),

  hasWithdrawPassword: () => HttpUtil.call('has.withdraw.password', '1.0', {}, asFlag),

  /** Whether the account has an authenticator and needs its dynamic code. */
  isEnableGoogleCode: () => HttpUtil.call('is.enable.google.code', '1.0', {}, asFlag),

  /** Needs the payment password for a new binding, or a dynamic code to show the present one. */
  getGoogleSecretKey: (params: { withdrawPassword: string } | { googleCode: string }) =>
    HttpUtil.call('get.google.secret.key', '1.0', params, GoogleSecretKey.fromJson),

  bindGoogleSecretKey: (googleCode: string) =>
    HttpUtil.call('bind.google.secret.key', '1.0', { googleCode }, readNotice),

  unbindGoogleSecretKey: (googleCode: string) =>
    HttpUtil.call('unbind.google.secret.key', '1.0', { googleCode }, readNotice),

  /** `contactMobile` is the country code, a blank and the number: "86 13800000000". */
  saveUserPhone: (params: { contactMobile: string; validationCode: string }) =>
    HttpUtil.call('save.baseUserInfo.contactMobile', '1.0', params, readNothing),

  checkWeakSecurity: () =>
    HttpUtil.call('check.weak.security', '1.0', {}, asListOf(WeakSecurityPrompt.fromJson)),
};
