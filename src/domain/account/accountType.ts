export const TRIAL_ACCOUNT = 101;

/** Trial accounts are created without a registration, to try the client. */
export const isTrialAccount = (typeCode: number) => typeCode === TRIAL_ACCOUNT;

/** Trial accounts, and members who asked to be excluded for a while. */
export const isRestrictedAccount = (typeCode: number) => typeCode > 100;

/** Whether money can be moved into the wallets of outside games. */
export const hasGameWallets = (typeCode: number) => typeCode < 100;

const restrictionTexts: Readonly<Record<number, string>> = {
  [TRIAL_ACCOUNT]: '对不起，试玩账号不能使用此功能',
  102: '用户已申请临时关闭此功能',
};

/** Why a page is closed to an account. Empty for account types without a text. */
export const getRestrictionText = (typeCode: number) => restrictionTexts[typeCode] ?? '';
