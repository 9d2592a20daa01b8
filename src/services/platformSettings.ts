import type { UnknownAction } from '@reduxjs/toolkit';
import type { ServerSettings } from '../domain/settings/ServerSettings';
import { SysConfigApi } from '../server/apis/SysConfigApi';
import { shareLoad } from '../store/shareLoad';
import { RefreshChatConfigAction } from '../store/slices/chatConfig';
import { RefreshRedPacketConfigAction } from '../store/slices/redPacketConfig';
import { ShowUserReportAction } from '../store/slices/showUserReport';
import { ThirdGameConfigAction } from '../store/slices/thirdGameConfig';
import { VipTodayPlusGiftConfigAction } from '../store/slices/vipTodayPlusGiftConfig';
import { store } from '../store/store';

/** When the client started, on the device's clock. It then loads the settings. */
export const startTime = Date.now();

/** A setting with its own slice in the store, which has a default until the answer arrives. */
const shareSetting = <Key extends keyof ServerSettings>(
  key: Key,
  toAction: (value: ServerSettings[Key]) => UnknownAction,
) =>
  shareLoad(() => SysConfigApi.getConfig(key), {
    takeOver: (value) => store.dispatch(toAction(value)),
    isPublic: true,
  });

export const chatSettings = shareSetting('IM_CHAT_CONFIG', RefreshChatConfigAction);
export const userReportSetting = shareSetting('SHOW_USER_REPORT', ShowUserReportAction);
export const vipGiftSettings = shareSetting(
  'VIP_TODAY_PLUS_GIFT_CONFIG',
  VipTodayPlusGiftConfigAction,
);
export const redPacketSettings = shareSetting(
  'TRANSFER_MONEY_RED_PACKET_CONFIG',
  RefreshRedPacketConfigAction,
);
export const gameSettings = shareSetting('THIRD_GAME_CONFIG', ThirdGameConfigAction);

/** The settings of the dynamic code, loaded with each login. */
export const googleCodeSettings = shareLoad(() => SysConfigApi.getConfig('HAPPY_CAPTCHA_CONFIG'));
/** The settings of the agents' programme, loaded with each login. */
export const agentSettings = shareLoad(() => SysConfigApi.getConfig('USER_BROKERAGE_SET'));
