import { createAction } from '@reduxjs/toolkit';
import type { VipTodayPlusGiftMoney } from '../../domain/vip/VipTodayPlusGiftMoney';
import { replacedBy } from './replacedBy';

/** The amount of the member's daily VIP gift. */
export const VipTodayPlusGiftMoneyAction = createAction<VipTodayPlusGiftMoney | undefined>(
  'VipTodayPlusGiftMoneyAction',
);

export const vipTodayPlusGiftMoneyReducer = replacedBy<VipTodayPlusGiftMoney | undefined>(
  VipTodayPlusGiftMoneyAction,
  undefined,
);
