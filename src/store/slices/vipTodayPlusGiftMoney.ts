import { createAction } from '@reduxjs/toolkit';
import type { VipTodayPlusGiftMoney } from '../../domain/vip/VipTodayPlusGiftMoney';
import { replacedBy } from './replacedBy';

/** What the daily VIP gift brings this member. */
export const VipTodayPlusGiftMoneyAction = createAction<VipTodayPlusGiftMoney | undefined>(
  'VipTodayPlusGiftMoneyAction',
);

export const vipTodayPlusGiftMoneyReducer = replacedBy<VipTodayPlusGiftMoney | undefined>(
  VipTodayPlusGiftMoneyAction,
  undefined,
);
