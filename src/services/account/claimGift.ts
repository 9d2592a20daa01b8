import { renewBalanceAfter } from './balance';

/** Gives the server's words on a payment. After a failure the server is asked what still waits. */
export const claimGift = async (
  payment: Promise<string>,
  figures: { readonly reload: () => unknown },
) => {
  try {
    return await renewBalanceAfter(payment);
  } catch (error) {
    figures.reload();
    throw error;
  }
};
