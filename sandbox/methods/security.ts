/*
 * Manages an account's passwords, dynamic code, contact data and list of logins. Changes are
 * written to the account after the checks of the method have passed, so a refusal leaves the old
 * value in place. The dynamic code goes through three steps: a secret is created, a matching code
 * then marks it as bound, and unbinding clears both the mark and the secret.
 */
import { drawQrCode } from '../pictures/drawQrCode';
import { Refusal } from '../protocol/Refusal';
import { type Account, checkDynamicCode, checkNewPassword } from '../state/Accounts';
import { createSecretKey, isDynamicCode } from '../state/dynamicCode';
import { type Methods, member } from './method';
import { paginate } from './paginate';

export const checkPaymentPassword = (account: Account, password: string) => {
  // A password that was never set gets its own code, so the client can tell it from a wrong one.
  if (!account.paymentPassword) throw new Refusal('no_withdraw_password', '您还没有设置提款密码');
  if (password !== account.paymentPassword)
    throw new Refusal('withdraw_password_invalid', '提款密码错误');
};

const requireBoundCode = (account: Account, code: string) => {
  // Tested first, so an unbound account is refused before the code is looked at.
  if (!account.isSecretBound) throw new Refusal('google_code_unbound', '您还没有绑定动态验证码');
  checkDynamicCode(account, code);
};

export const securityMethods: Methods = {
  'get.base.user.info': member([], ({ account }) => account.contacts),

  'get.login.logs': member(['currentPage', 'pageSize'], ({ params, account }) =>
    paginate(account.logins, params, ({ time, source }) => ({
      id: time,
      loginTime: time,
      fromSource: source,
      loginLocal: '本地',
    })),
  ),

  'save.login.password': member(
    ['oldpwd', 'newpwd', 'repwd', 'googleCode'],
    ({ params, account }) => {
      // The order decides which refusal is seen: the dynamic code, then the old password, then the
      // new pair.
      checkDynamicCode(account, params.googleCode);
      if (params.oldpwd !== account.password) throw new Refusal('password_wrong', '原登录密码错误');
      checkNewPassword(params.newpwd, params.repwd);
      account.password = params.newpwd;
      return true;
    },
  ),

  'has.withdraw.password': member([], ({ account }) => account.paymentPassword !== ''),

  'verify.withdraw.password': member(['withdrawPassword'], ({ params, account }) => {
    checkPaymentPassword(account, params.withdrawPassword);
    return true;
  }),

  'save.withdraw.password': member(
    ['oldpwd', 'newpwd', 'repwd', 'googleCode'],
    ({ params, account }) => {
      checkDynamicCode(account, params.googleCode);
      // Compares directly, because checkPaymentPassword refuses an account that has no payment
      // password yet and would block setting the first one.
      if (params.oldpwd !== account.paymentPassword)
        throw new Refusal('withdraw_password_invalid', '原提款密码错误');
      // The pattern is tested on newpwd alone, and equality covers repwd. '012345' passes, '12345'
      // does not.
      if (!/^\d{6}$/.test(params.newpwd) || params.newpwd !== params.repwd)
        throw new Refusal('PASSWORD_INVALID', '请两次输入相同的6位数字密码');
      account.paymentPassword = params.newpwd;
      return true;
    },
  ),

  'is.enable.google.code': member([], ({ account }) => account.isSecretBound),

  'get.google.secret.key': member(['withdrawPassword?', 'googleCode?'], ({ params, account }) => {
    // There are two ways in. A code shows a bound account its present secret again; the payment
    // password gives an unbound account a new one.
    if (params.googleCode) requireBoundCode(account, params.googleCode);
    else {
      checkPaymentPassword(account, params.withdrawPassword);
      if (account.isSecretBound) throw new Refusal('google_code_bound', '您已绑定动态验证码');
      // Each call on this path replaces the secret, so codes made from an earlier picture stop
      // matching. isSecretBound stays false, and login asks for no code until the secret is bound.
      account.secretKey = createSecretKey();
    }
    const { name, secretKey } = account;
    const qrcode = drawQrCode(`otpauth://totp/${name}?secret=${secretKey}`);
    return { qrcode, userName: name, secretKey };
  }),

  'bind.google.secret.key': member(['googleCode'], ({ params, account }) => {
    // Without a secret there is nothing to compare with, so isDynamicCode is not called.
    if (!account.secretKey || !isDynamicCode(account.secretKey, params.googleCode))
      throw new Refusal('google_code_invalid', '动态验证码错误');
    account.isSecretBound = true;
    return '绑定成功';
  }),

  'unbind.google.secret.key': member(['googleCode'], ({ params, account }) => {
    requireBoundCode(account, params.googleCode);
    // Both fields are cleared together, so binding again has to start with a new secret.
    account.isSecretBound = false;
    account.secretKey = '';
    return '已关闭动态验证码';
  }),

  'save.baseUserInfo.contactMobile': member(
    ['contactMobile', 'validationCode'],
    ({ params, account }) => {
      // One to four digits, one space and exactly eleven digits.
      if (!/^\d{1,4} \d{11}$/.test(params.contactMobile))
        throw new Refusal('invalid_parameter', '手机格式不正确');
      account.contacts.contactMobile = params.contactMobile;
      return true;
    },
  ),

  /** Empty until a test or a developer sets prompts. */
  'check.weak.security': member([], ({ state }) => state.settings.WEAK_SECURITY_PROMPTS),
};
