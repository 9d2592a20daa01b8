import { YebApi } from '../../server/apis/YebApi';
import { shareLoad } from '../../store/shareLoad';
import { renewBalanceAfter } from './balance';

/** The member's savings balance with its interest. */
export const savings = shareLoad(YebApi.getYebConfig);

/** Waits for a transfer into savings, which takes so much from the balance, or out of them; both balances follow. */
export const followTransfer = async (transfer: Promise<void>, cost?: number) => {
  try {
    await renewBalanceAfter(transfer, cost);
  } finally {
    savings.reload();
  }
};
