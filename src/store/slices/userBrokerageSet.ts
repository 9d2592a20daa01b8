import { createAction } from '@reduxjs/toolkit';
import type { JsonMap } from '../../domain/json/parseJson';
import { replacedBy } from './replacedBy';

/** The settings of the agent area. */
export const UserBrokerageSetAction = createAction<JsonMap | undefined>('UserBrokerageSetAction');

export const userBrokerageSetReducer = replacedBy<JsonMap | undefined>(
  UserBrokerageSetAction,
  undefined,
);
