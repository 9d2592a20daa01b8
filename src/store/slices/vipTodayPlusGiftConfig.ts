import { createAction } from '@reduxjs/toolkit';
import type { VipTodayPlusGiftConfig } from '../../domain/vip/VipTodayPlusGiftConfig';
import { replacedBy } from './replacedBy';

/** The settings of the daily VIP gift. */
export const VipTodayPlusGiftConfigAction = createAction<VipTodayPlusGiftConfig | undefined>(
  'VipTodayPlusGiftConfigAction',
);

export const vipTodayPlusGiftConfigReducer = replacedBy<VipTodayPlusGiftConfig | undefined>(
  VipTodayPlusGiftConfigAction,
  undefined,
);
