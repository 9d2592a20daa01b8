import { createAction } from '@reduxjs/toolkit';
import { BettingConfig } from '../../domain/account/BettingConfig';
import { replacedBy } from './replacedBy';

/** The limits of betting. */
export const RefreshBettingConfigAction = createAction<BettingConfig>('RefreshBettingConfigAction');

export const bettingConfigReducer = replacedBy<BettingConfig>(
  RefreshBettingConfigAction,
  BettingConfig.initial,
);
