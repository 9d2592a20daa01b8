import { createAction } from '@reduxjs/toolkit';
import { replacedBy } from './replacedBy';

/** The device's clock, told once a second; count-downs are drawn from it. */
export const RefreshLocalTimeAction = createAction<number>('RefreshLocalTimeAction');

export const localTimeReducer = replacedBy<number>(RefreshLocalTimeAction, Date.now());
