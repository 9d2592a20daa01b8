import { createAction } from '@reduxjs/toolkit';
import type { Money } from '../../domain/money/Money';
import { replacedBy } from './replacedBy';

export const RefreshUserBalanceAction = createAction<Money | undefined>('RefreshUserBalanceAction');

/** The main balance, undefined while it is unknown. */
export const userBalanceReducer = replacedBy<Money | undefined>(
  RefreshUserBalanceAction,
  undefined,
);
