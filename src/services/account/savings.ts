import { YebApi } from '../../server/apis/YebApi';
import { shareLoad } from '../../store/shareLoad';
import { renewBalanceAfter } from './balance';

/** The member's savings balance with its interest. */
export const savings = shareLoad(YebApi.getYebConfig);

/** The last figures stay until the new ones come. Where none come, they are gone: they are no longer true. */
const renewSavings = async () => {
  const { status } = await savings.reload();
  if (status !== 'failed') return;
  savings.forget();
  savings.reload();
};

/** Waits for a transfer into savings, which takes so much from the balance, or out of them; both balances follow. */
export const followTransfer = async (transfer: Promise<void>, cost?: number) => {
  try {
    await renewBalanceAfter(transfer, cost);
  } finally {
    renewSavings();
  }
};
