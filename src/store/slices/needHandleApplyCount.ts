import { createAction, type Reducer } from '@reduxjs/toolkit';

/** Applications that wait for this user's answer. */
export interface NeedHandleApplyCount {
  readonly needHandleFriendApplyCount: number;
  readonly needHandleGroupApplyCount: number;
}

export const RefreshNeedHandleApplyCountAction = createAction<Partial<NeedHandleApplyCount>>(
  'RefreshNeedHandleApplyCountAction',
);

export const chatNeedHandleApplyCountReducer: Reducer<NeedHandleApplyCount> = (
  counts = { needHandleFriendApplyCount: 0, needHandleGroupApplyCount: 0 },
  action,
) => (RefreshNeedHandleApplyCountAction.match(action) ? { ...counts, ...action.payload } : counts);
