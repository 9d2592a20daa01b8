/*
 * Guards that run before an account spends or plays: each returns nothing when the account passes
 * and throws at the first check that fails.
 */
import { RedPacketConfig } from '../../../src/domain/chat/RedPacketConfig';
import { asMap } from '../../../src/domain/json/read';
import { checkPaymentPassword } from '../../methods/security';
import { Refusal } from '../../protocol/Refusal';
import { type Account, checkDynamicCode } from '../../state/Accounts';
import type { State } from '../../state/State';

interface Proof {
  readonly withdrawPassword: string;
  readonly googleCode: string;
}

/** Checks that the account's grade may send money, and that its owner has entered the required codes. */
export const checkPayer = ({ settings }: State, account: Account, proof: Proof) => {
  // The settings are read at each call, so a changed configuration applies to the next payment.
  const { userGrades } = RedPacketConfig.fromJson(settings.TRANSFER_MONEY_RED_PACKET_CONFIG ?? {});
  if (!userGrades.includes('1'))
    throw new Refusal('grade_not_allowed', '对不起，您暂时无法使用此功能');
  // Only the boolean true demands a bound secret; a text such as 'true' doesn't.
  if (asMap(settings.HAPPY_CAPTCHA_CONFIG).openDynamicCaptcha === true && !account.isSecretBound)
    throw new Refusal('google_code_unbound', '请先绑定动态验证码');
  checkPaymentPassword(account, proof.withdrawPassword);
  checkDynamicCode(account, proof.googleCode);
};

/**
 * Kind 1 is the only one let through.
 */
export const checkMayPlay = ({ kind }: Account) => {
  if (kind !== 1) throw new Refusal('account_restricted', '用户已申请临时关闭此功能');
};
