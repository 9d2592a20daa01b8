import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** The device's clock, updated once a second. Count-downs render from it. */
export const RefreshLocalTimeAction = createAction<number>('RefreshLocalTimeAction');

export const localTimeReducer = replacedBy<number>(RefreshLocalTimeAction, Date.now());
