import { createAction } from '@reduxjs/toolkit';
import { Money } from '../../domain/money/Money';
import { replacedBy } from './replacedBy';

/** The main balance. */
export const RefreshUserBalanceAction = createAction<Money>('RefreshUserBalanceAction');

export const userBalanceReducer = replacedBy<Money>(RefreshUserBalanceAction, Money.zero);

/** The balance as the server told it. While it is being asked for, the store holds an empty one, which is no sum to show. */
export const selectKnownBalance = ({ userBalance }: { readonly userBalance: Money }) =>
  userBalance === Money.zero ? undefined : userBalance;
