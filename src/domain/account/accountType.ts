export const TRIAL_ACCOUNT = 101;

/** An account made to try the client, without any standing. */
export const isTrialAccount = (typeCode: number) => typeCode === TRIAL_ACCOUNT;

/** Accounts above the ordinary ones: trial accounts and those whose holder asked to be shut out for a while. */
export const isRestrictedAccount = (typeCode: number) => typeCode > 100;

/** Accounts whose money can go to the wallets of outside games; others play there without any. */
export const hasGameWallets = (typeCode: number) => typeCode < 100;

const restrictionTexts: Readonly<Record<number, string>> = {
  [TRIAL_ACCOUNT]: '对不起，试玩账号不能使用此功能',
  102: '用户已申请临时关闭此功能',
};

/** Why a page is closed to an account; empty for a kind that has no text. */
export const getRestrictionText = (typeCode: number) => restrictionTexts[typeCode] ?? '';
