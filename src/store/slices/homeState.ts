import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { RankingRow } from '../../domain/lottery/IndexRanking';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';

/** The data of the home page. */
export interface HomeState {
  readonly listHomeLotteryInfo: readonly LotteryInfo[];
  readonly lotteryRankingTitle?: string | undefined;
  readonly lotteryRankingData: readonly RankingRow[];
  /** The game hall's first tab. */
  readonly defaultTab: number;
  /** The main screen's first tab. */
  readonly defaultMenu: number;
  readonly sitekey: string;
}

const initial: HomeState = {
  listHomeLotteryInfo: [],
  lotteryRankingData: [],
  defaultTab: 0,
  defaultMenu: 0,
  sitekey: '',
};

/** Replaces the given parts, but appends ranking rows to the present ones. */
export const RefreshHomeStateAction = createAction<Partial<HomeState>>('RefreshHomeStateAction');

export const homeStateReducer: Reducer<HomeState> = (slice = initial, action) => {
  if (!RefreshHomeStateAction.match(action)) return slice;
  const { lotteryRankingData = [], ...parts } = action.payload;
  return {
    ...slice,
    ...parts,
    lotteryRankingData: [...slice.lotteryRankingData, ...lotteryRankingData],
  };
};
