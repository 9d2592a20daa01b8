import { LotteryOrderApi } from '../../server/apis/LotteryOrderApi';
import { eventBus } from '../../store/eventBus';
import { BetsChangedEvent } from '../../store/events/BetsChangedEvent';
import type { Outcome } from '../payments/Outcome';
import { pay } from '../payments/pay';

const reloadBets = () => eventBus.post(new BetsChangedEvent());

/** Cancels a bet. */
export const cancelOrder = async (id: string): Promise<Outcome> => {
  const outcome = await pay({
    kind: `cancel ${id}`,
    name: '撤单',
    readMessage: (notice) => notice,
    send: () => LotteryOrderApi.cancelLotteryOrder(id),
    onLate: reloadBets,
  });
  // Even after a refusal: the bet may be cancelled already.
  reloadBets();
  return outcome;
};
