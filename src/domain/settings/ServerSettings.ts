import { ChatConfig } from '../chat/ChatConfig';
import { RedPacketConfig } from '../chat/RedPacketConfig';
import type { Json } from '../json/parseJson';
import { asMap, asText, readLabel, readSwitch } from '../json/read';
import { VipTodayPlusGiftConfig } from '../vip/VipTodayPlusGiftConfig';
import { CaptchaConfig } from './CaptchaConfig';
import { SystemMaintenanceSettings } from './SystemMaintenanceSettings';
import { ThirdGameConfig } from './ThirdGameConfig';
import { UserBrokerageSet } from './UserBrokerageSet';
import { UserRegisterConfig } from './UserRegisterConfig';

/** The platform's named settings, with what each holds. */
export interface ServerSettings {
  readonly IM_CHAT_CONFIG: ChatConfig;
  readonly SHOW_USER_REPORT: boolean;
  readonly SYSTEM_MAINTENANCE_SETTINGS: SystemMaintenanceSettings;
  readonly VIP_TODAY_PLUS_GIFT_CONFIG: VipTodayPlusGiftConfig;
  readonly TRANSFER_MONEY_RED_PACKET_CONFIG: RedPacketConfig;
  readonly THIRD_GAME_CONFIG: ThirdGameConfig;
  readonly HAPPY_CAPTCHA_CONFIG: CaptchaConfig;
  readonly USER_BROKERAGE_SET: UserBrokerageSet;
  readonly USER_LOGIN: { readonly needCaptcha: boolean };
  readonly USER_REGISTER: UserRegisterConfig;
  readonly USER_TRIAL: { readonly openUserTrial: boolean };
  readonly USER_VIP_CONFIG: { readonly vipDescrip: string };
  readonly CUSTOM_SERVICE_URL: string;
}

export const serverSettingReaders: {
  readonly [Key in keyof ServerSettings]: (value: Json) => ServerSettings[Key];
} = {
  IM_CHAT_CONFIG: ChatConfig.fromJson,
  SHOW_USER_REPORT: (value) => value === 'true',
  SYSTEM_MAINTENANCE_SETTINGS: SystemMaintenanceSettings.fromJson,
  VIP_TODAY_PLUS_GIFT_CONFIG: VipTodayPlusGiftConfig.fromJson,
  TRANSFER_MONEY_RED_PACKET_CONFIG: RedPacketConfig.fromJson,
  THIRD_GAME_CONFIG: ThirdGameConfig.fromJson,
  HAPPY_CAPTCHA_CONFIG: CaptchaConfig.fromJson,
  USER_BROKERAGE_SET: UserBrokerageSet.fromJson,
  USER_LOGIN: (value) => ({ needCaptcha: readSwitch(asMap(value), 'needCaptcha') }),
  USER_REGISTER: UserRegisterConfig.fromJson,
  USER_TRIAL: (value) => ({ openUserTrial: readSwitch(asMap(value), 'openUserTrial') }),
  USER_VIP_CONFIG: (value) => ({ vipDescrip: readLabel(asMap(value), 'vipDescrip') }),
  CUSTOM_SERVICE_URL: asText,
};
