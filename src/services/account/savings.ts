import { YebApi } from '../../server/apis/YebApi';
import { shareLoad } from '../../store/shareLoad';
import { renewBalanceAfter } from './balance';

/** The member's savings balance with its interest. */
export const savings = shareLoad(YebApi.getYebConfig);

/** Waits for a transfer into savings or out of them; both balances follow. */
export const followTransfer = async (transfer: Promise<void>) => {
  try {
    await renewBalanceAfter(transfer);
  } finally {
    savings.reload();
  }
};
