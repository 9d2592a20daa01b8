export const ValidatorHelper = {
  /** A payment password is six digits and nothing else. */
  isValidWithdrawPassword: (text: string): boolean => /^\d{6}$/.test(text),
};
