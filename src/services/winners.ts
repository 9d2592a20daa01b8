import type { IndexRanking } from '../domain/lottery/IndexRanking';
import { LotteryOrderApi } from '../server/apis/LotteryOrderApi';
import { shareLoad } from '../store/shareLoad';
import { RefreshHomeStateAction } from '../store/slices/homeState';
import { store } from '../store/store';

/** Adds winners that aren't listed yet. */
const addWinners = ({ showName, listResult }: IndexRanking) => {
  const { lotteryRankingTitle, lotteryRankingData } = store.getState().homeState;
  const held = new Set(lotteryRankingData.map((row) => JSON.stringify(row)));
  store.dispatch(
    RefreshHomeStateAction({
      lotteryRankingTitle: showName ?? lotteryRankingTitle,
      lotteryRankingData: listResult.filter((row) => !held.has(JSON.stringify(row))),
    }),
  );
};

/** The latest winners, shown on the home page. */
export const winners = shareLoad(LotteryOrderApi.getIndexRanking, {
  isPublic: true,
  takeOver: addWinners,
});
