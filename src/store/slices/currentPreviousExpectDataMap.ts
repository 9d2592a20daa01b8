import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';

/** The current and previous draw of each requested lottery. */
export type CurrentPreviousExpectDataMap = Readonly<
  Record<number, CurrentPreviousExpectData | undefined>
>;

export const RefreshCurrentPreviousExpectDataMapAction = createAction<{
  lotteryId: number;
  data: CurrentPreviousExpectData;
}>('RefreshCurrentPreviousExpectDataMapAction');

export const currentPreviousExpectDataMapReducer: Reducer<CurrentPreviousExpectDataMap> = (
  slice = {},
  action,
) => {
  if (!RefreshCurrentPreviousExpectDataMapAction.match(action)) return slice;
  return { ...slice, [action.payload.lotteryId]: action.payload.data };
};
