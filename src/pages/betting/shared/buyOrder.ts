import { debugLog } from '../../../device/debugLog';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { loadPricedPlayModes } from '../../../services/betting/loadPricedPlayModes';
import type { Outcome } from '../../../services/payments/Outcome';
import { AidSubmitOrder } from './AidSubmitOrder';

/** Buys the order of a dialog. After a refusal, loads the present odds, and the dialog follows them. */
export const buyOrder = async (order: PrepareOrder): Promise<Outcome> => {
  const outcome = await AidSubmitOrder.submitButtonClickHandler([PrepareOrder.clone(order)]);
  if (outcome.kind === 'refused')
    loadPricedPlayModes(order.lotteryInfo.id).catch(() =>
      debugLog('the odds could not be updated'),
    );
  return outcome;
};
