import type { ComponentProps } from 'react';
import type { UserRegisterConfig } from '../../domain/settings/UserRegisterConfig';
import type { TextField } from '../../ui/form/TextField';
import { type Check, checkAccount, requireText } from '../../ui/form/useFields';

/** The parameters of a registration. Rows that aren't shown stay empty. */
export const blankRegistration = {
  account: '',
  loginPassword: '',
  confirmPassword: '',
  agentAccount: '',
  captcha: '',
  trueName: '',
  contactQQ: '',
  contactWeixin: '',
  contactMobile: '',
  contactEmail: '',
};

interface RegisterRow {
  readonly name: keyof typeof blankRegistration;
  readonly label: string;
  readonly hint: string;
  readonly check?: Check;
  /** Hints for browsers and keyboards. */
  readonly input?: Pick<ComponentProps<typeof TextField>, 'type' | 'autoComplete' | 'inputMode'>;
}

const referrer = { name: 'agentAccount', label: '推荐人：' } as const;
const newPassword = { type: 'password', autoComplete: 'new-password' } as const;
const check = requireText();

/** Returns the rows that the platform requires, from top to bottom. */
export const listRegisterRows = (config: UserRegisterConfig): readonly RegisterRow[] => {
  const { openAgent, forceAgent } = config;
  const rows: readonly (RegisterRow | false)[] = [
    openAgent && forceAgent === true && { ...referrer, hint: '请输入推荐人账号，必填', check },
    {
      name: 'account',
      label: '登录账户：',
      hint: '请输入4-12个英文字母或者数字',
      check: checkAccount,
      input: { autoComplete: 'username' },
    },
    {
      name: 'loginPassword',
      label: '登录密码：',
      hint: '请输入8位以上大小写字母数字组合',
      check,
      input: newPassword,
    },
    {
      name: 'confirmPassword',
      label: '确认密码：',
      hint: '请再次输入登录密码',
      check,
      input: newPassword,
    },
    config.requiredTrueName && {
      name: 'trueName',
      label: '真实姓名：',
      hint: '请输入真实姓名',
      check,
      input: { autoComplete: 'name' },
    },
    config.requiredQq && {
      name: 'contactQQ',
      label: 'QQ号码：',
      hint: '请输入常用QQ号码',
      check,
      input: { inputMode: 'numeric' },
    },
    config.requiredWeixin && {
      name: 'contactWeixin',
      label: '微信号：',
      hint: '请输入常用微信号',
      check,
    },
    config.requiredMobile && {
      name: 'contactMobile',
      label: '手机号：',
      hint: '请输入常用手机号',
      check,
      input: { autoComplete: 'tel', inputMode: 'tel' },
    },
    config.requiredEmail && {
      name: 'contactEmail',
      label: '邮箱：',
      hint: '请输入常用邮箱',
      check,
      input: { autoComplete: 'email', inputMode: 'email' },
    },
    openAgent && forceAgent === false && { ...referrer, hint: '请输入推荐人账号，可为空' },
    config.openCaptcha && { name: 'captcha', label: '验证码：', hint: '请输入验证码', check },
  ];
  return rows.filter((row) => row !== false);
};
