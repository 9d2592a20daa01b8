import { createAction } from '@reduxjs/toolkit';
import type { JsonMap } from '../../domain/json/parseJson';
import { replacedBy } from './replacedBy';

/** What the daily VIP gift brings this member. */
export const VipTodayPlusGiftMoneyAction = createAction<JsonMap | undefined>(
  'VipTodayPlusGiftMoneyAction',
);

export const vipTodayPlusGiftMoneyReducer = replacedBy<JsonMap | undefined>(
  VipTodayPlusGiftMoneyAction,
  undefined,
);
