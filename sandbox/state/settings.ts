import type { Json } from '../../src/domain/json/parseJson';

/** What "get.config" answers, by key. */
export type Settings = Record<string, Json>;

export const defaultSettings = (): Settings => ({
  SYSTEM_MAINTENANCE_SETTINGS: {
    openSystemMaintenanceSettings: false,
    startMaintenanceTime: '',
    endMaintenanceTime: '',
  },
  SHOW_USER_REPORT: 'true',
  IM_CHAT_CONFIG: { isOpenChat: true },
  TRANSFER_MONEY_RED_PACKET_CONFIG: {},
  VIP_TODAY_PLUS_GIFT_CONFIG: {},
  THIRD_GAME_CONFIG: {},
  HAPPY_CAPTCHA_CONFIG: {},
  USER_BROKERAGE_SET: {},
  USER_LOGIN: { needCaptcha: false },
  USER_REGISTER: { openUserRegister: true, openCaptcha: false },
  USER_TRIAL: { openUserTrial: true },
  USER_VIP_CONFIG: { vipDescrip: '' },
  CUSTOM_SERVICE_URL: 'https://help.example/',
});
