import { createAction } from '@reduxjs/toolkit';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import { replacedBy } from './replacedBy';

/** The login, or the record that stands for nobody after a logout. */
export const RefreshAuthInfoAction = createAction<AuthInfo>('RefreshAuthInfoAction');

export const authInfoReducer = replacedBy<AuthInfo | undefined>(RefreshAuthInfoAction, undefined);
