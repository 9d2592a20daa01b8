import { mergeOdds } from '../../domain/playmodes/mergeOdds';
import type { PlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';

/** The play modes of a lottery at the server's present odds. */
export const loadPlayModes = async (lotteryId: number): Promise<readonly PlayMode[]> => {
  const [catalogue, odds] = await Promise.all([
    loadCatalogue(lotteryId),
    LotteryBuyApi.getPlayModeBonus(lotteryId),
  ]);
  return mergeOdds(catalogue, odds);
};
