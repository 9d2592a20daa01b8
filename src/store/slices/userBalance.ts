import { createAction } from '@reduxjs/toolkit';
import { Money } from '../../domain/money/Money';
import { replacedBy } from './replacedBy';

/** The main balance. */
export const RefreshUserBalanceAction = createAction<Money>('RefreshUserBalanceAction');

export const userBalanceReducer = replacedBy<Money>(RefreshUserBalanceAction, Money.zero);
