import { ChatConfig } from '../chat/ChatConfig';
import { RedPacketConfig } from '../chat/RedPacketConfig';
import type { Json } from '../json/parseJson';
import { asText, readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';
import { VipTodayPlusGiftConfig } from '../vip/VipTodayPlusGiftConfig';
import { CaptchaConfig } from './CaptchaConfig';
import { SystemMaintenanceSettings } from './SystemMaintenanceSettings';
import { ThirdGameConfig } from './ThirdGameConfig';
import { UserBrokerageSet } from './UserBrokerageSet';
import { UserRegisterConfig } from './UserRegisterConfig';

const readers = {
  IM_CHAT_CONFIG: ChatConfig.fromJson,
  SHOW_USER_REPORT: (value: Json) => value === 'true',
  SYSTEM_MAINTENANCE_SETTINGS: SystemMaintenanceSettings.fromJson,
  VIP_TODAY_PLUS_GIFT_CONFIG: VipTodayPlusGiftConfig.fromJson,
  TRANSFER_MONEY_RED_PACKET_CONFIG: RedPacketConfig.fromJson,
  THIRD_GAME_CONFIG: ThirdGameConfig.fromJson,
  HAPPY_CAPTCHA_CONFIG: CaptchaConfig.fromJson,
  USER_BROKERAGE_SET: UserBrokerageSet.fromJson,
  USER_LOGIN: record({ needCaptcha: readSwitch }),
  USER_REGISTER: UserRegisterConfig.fromJson,
  USER_TRIAL: record({ openUserTrial: readSwitch }),
  USER_VIP_CONFIG: record({ vipDescrip: readLabel }),
  CUSTOM_SERVICE_URL: asText,
};

/** The platform's settings by name. */
export type ServerSettings = {
  readonly [Key in keyof typeof readers]: ReturnType<(typeof readers)[Key]>;
};

export const serverSettingReaders: {
  readonly [Key in keyof ServerSettings]: (value: Json) => ServerSettings[Key];
} = readers;
