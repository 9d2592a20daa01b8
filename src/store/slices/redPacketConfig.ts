import { createAction } from '@reduxjs/toolkit';
import { RedPacketConfig } from '../../domain/chat/RedPacketConfig';
import { replacedBy } from './replacedBy';

/** The limits of red packets and transfers. */
export const RefreshRedPacketConfigAction = createAction<RedPacketConfig>(
  'RefreshRedPacketConfigAction',
);

export const redPacketConfigReducer = replacedBy<RedPacketConfig>(
  RefreshRedPacketConfigAction,
  RedPacketConfig.fromJson({}),
);
