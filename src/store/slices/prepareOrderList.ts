import { createAction, type Reducer } from '@reduxjs/toolkit';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';

/** A change of the cart. An index outside the cart deletes nothing. */
export const PrepareOrderListAction = createAction<
  | { type: 'add'; data: PrepareOrder }
  | { type: 'del'; data: number }
  | { type: 'set'; data: readonly PrepareOrder[] }
  | { type: 'clear' }
>('PrepareOrderListAction');

/** The cart: bets that wait to be bought together. */
export const prepareOrderListReducer: Reducer<readonly PrepareOrder[]> = (cart = [], action) => {
  if (!PrepareOrderListAction.match(action)) return cart;
  const change = action.payload;
  switch (change.type) {
    case 'add':
      return [...cart, change.data];
    case 'del':
      return cart.filter((_, index) => index !== change.data);
    case 'set':
      return change.data;
    case 'clear':
      return [];
  }
};
