import type { UnknownAction } from '@reduxjs/toolkit';
import type { ServerSettings } from '../domain/settings/ServerSettings';
import { SysConfigApi } from '../server/apis/SysConfigApi';
import { shareLoad } from '../store/shareLoad';
import { CaptchaConfigAction } from '../store/slices/captchaConfig';
import { RefreshChatConfigAction } from '../store/slices/chatConfig';
import { RefreshRedPacketConfigAction } from '../store/slices/redPacketConfig';
import { ShowUserReportAction } from '../store/slices/showUserReport';
import { ThirdGameConfigAction } from '../store/slices/thirdGameConfig';
import { UserBrokerageSetAction } from '../store/slices/userBrokerageSet';
import { VipTodayPlusGiftConfigAction } from '../store/slices/vipTodayPlusGiftConfig';
import { store } from '../store/store';

/** A setting that the store holds in a slice of its own. */
const shareSetting = <Key extends keyof ServerSettings>(
  key: Key,
  toAction: (value: ServerSettings[Key]) => UnknownAction,
  isPublic: boolean,
) =>
  shareLoad(() => SysConfigApi.getConfig(key), {
    takeOver: (value) => store.dispatch(toAction(value)),
    isPublic,
  });

export const chatSettings = shareSetting('IM_CHAT_CONFIG', RefreshChatConfigAction, true);
export const userReportSetting = shareSetting('SHOW_USER_REPORT', ShowUserReportAction, true);
export const vipGiftSettings = shareSetting(
  'VIP_TODAY_PLUS_GIFT_CONFIG',
  VipTodayPlusGiftConfigAction,
  true,
);
export const redPacketSettings = shareSetting(
  'TRANSFER_MONEY_RED_PACKET_CONFIG',
  RefreshRedPacketConfigAction,
  true,
);
export const gameSettings = shareSetting('THIRD_GAME_CONFIG', ThirdGameConfigAction, true);

/** The settings of the dynamic code, asked for with each login. */
export const codeSettings = shareSetting('HAPPY_CAPTCHA_CONFIG', CaptchaConfigAction, false);
/** The settings of the agent area, asked for with each login. */
export const agentSettings = shareSetting('USER_BROKERAGE_SET', UserBrokerageSetAction, false);
