import { renewOdds } from '../../domain/bets/renewOdds';
import { mergeOdds } from '../../domain/playmodes/mergeOdds';
import type { PlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { eventBus } from '../../store/eventBus';
import { OddsLoadedEvent } from '../../store/events/OddsLoadedEvent';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';

const repriceCart = (lotteryId: number, playModes: readonly PlayMode[]) => {
  const cart = store.getState().prepareOrderList;
  const renewed = cart.map((order) =>
    order.lotteryInfo.id === lotteryId ? renewOdds(order, playModes) : order,
  );
  if (renewed.some((order, index) => order !== cart[index]))
    store.dispatch(PrepareOrderListAction({ type: 'set', data: renewed }));
};

/** Loads the play modes of a lottery with the server's present odds. The cart and open dialogs follow them. */
export const loadPricedPlayModes = async (lotteryId: number): Promise<readonly PlayMode[]> => {
  const [catalogue, odds] = await Promise.all([
    loadCatalogue(lotteryId),
    LotteryBuyApi.getPlayModeBonus(lotteryId),
  ]);
  const playModes = mergeOdds(catalogue, odds);
  repriceCart(lotteryId, playModes);
  eventBus.post(new OddsLoadedEvent(lotteryId, playModes));
  return playModes;
};
