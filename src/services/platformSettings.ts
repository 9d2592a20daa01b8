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

/** A setting that the store holds in a slice of its own, where selectors combine it with other facts. */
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

/** The settings of the dynamic code, asked for with each login. */
export const codeSettings = shareLoad(() => SysConfigApi.getConfig('HAPPY_CAPTCHA_CONFIG'));
/** The settings of the agent area, asked for with each login. */
export const agentSettings = shareLoad(() => SysConfigApi.getConfig('USER_BROKERAGE_SET'));
