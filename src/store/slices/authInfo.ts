import { createAction } from '@reduxjs/toolkit';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import { replacedBy } from './replacedBy';

/** The login, or a placeholder after a logout. */
export const RefreshAuthInfoAction = createAction<AuthInfo>('RefreshAuthInfoAction');

export const authInfoReducer = replacedBy<AuthInfo | undefined>(RefreshAuthInfoAction, undefined);
