import { createAction } from '@reduxjs/toolkit';
import type { UserBrokerageSet } from '../../domain/settings/UserBrokerageSet';
import { replacedBy } from './replacedBy';

/** The settings of the agent area. */
export const UserBrokerageSetAction = createAction<UserBrokerageSet | undefined>(
  'UserBrokerageSetAction',
);

export const userBrokerageSetReducer = replacedBy<UserBrokerageSet | undefined>(
  UserBrokerageSetAction,
  undefined,
);
