import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import type { Outcome } from '../payments/Outcome';
import { LATE_MS, pay } from '../payments/pay';

/** Cancels a bet. */
export const cancelOrder = async (id: string): Promise<Outcome> => {
  const outcome = await pay({
    kind: `cancel ${id}`,
    name: '撤单',
    readMessage: (notice) => notice,
    send: () => LotteryOrderApi.cancelLotteryOrder(id),
  });
  const reloadBets = () => eventBus.post(new BetsChangedEvent());
  // Even after a refusal: the bet may be cancelled already.
  reloadBets();
  // The server may still cancel it.
  if (outcome.kind === 'unknown') setTimeout(reloadBets, LATE_MS);
  return outcome;
};
