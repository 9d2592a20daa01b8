import { debugLog } from '../device/debugLog';
import { setServerClock } from '../device/serverClock';
import { type Json, parseJson } from '../domain/json/parseJson';
import { asMap, readInteger, readText, required } from '../domain/json/read';
import { type ServerSettings, serverSettingReaders } from '../domain/settings/ServerSettings';
import { SysConfigApi } from '../server/apis/SysConfigApi';
import type { SocketHandler } from '../server/sockets/WsManagerUtils';
import { eventBus } from '../store/eventBus';
import { EventData } from '../store/events/EventData';
import { store } from '../store/store';
import { logIn } from './account/logIn';
import { vipGift } from './account/vip';
import { chatSettings, gameSettings, userReportSetting, vipGiftSettings } from './platformSettings';
import { maintenance } from './startUp/maintenance';

/** Applies changed settings, by name. The server pushes no others. */
const settingChanges: {
  readonly [Key in keyof ServerSettings]?: (value: ServerSettings[Key]) => void;
} = {
  IM_CHAT_CONFIG(config) {
    chatSettings.set(config);
    // Repeats the login to apply the new setting, if there is one.
    const { authInfo } = store.getState();
    if (authInfo?.sid) logIn(authInfo);
  },
  SHOW_USER_REPORT: userReportSetting.set,
  SYSTEM_MAINTENANCE_SETTINGS: maintenance.set,
  VIP_TODAY_PLUS_GIFT_CONFIG(config) {
    vipGiftSettings.set(config);
    if (store.getState().isLogin) vipGift.reload();
  },
  THIRD_GAME_CONFIG: gameSettings.set,
};

const applySetting = <Key extends keyof ServerSettings>(key: Key, value: Json) =>
  settingChanges[key]?.(serverSettingReaders[key](value));

/** The pushed settings that would otherwise be requested only at the start. */
const loadedOnce = {
  IM_CHAT_CONFIG: chatSettings,
  SHOW_USER_REPORT: userReportSetting,
  VIP_TODAY_PLUS_GIFT_CONFIG: vipGiftSettings,
  THIRD_GAME_CONFIG: gameSettings,
};
type LoadedOnce = keyof typeof loadedOnce;

/** Requests a setting and applies it if it has changed. */
const renewSetting = async <Key extends LoadedOnce>(key: Key) => {
  const { state } = loadedOnce[key];
  const before = state.get();
  const value = await SysConfigApi.getConfig(key);
  // A push that has arrived meanwhile is newer.
  if (state.get() === before && JSON.stringify(value) !== JSON.stringify(before.value))
    settingChanges[key]?.(value);
};

let openings = 0;

/** Requests the settings again after a reconnect: the server may have changed them meanwhile. */
const renewSettings = async () => {
  openings += 1;
  const opening = openings;
  // The start has just loaded them.
  if (opening === 1) return;
  // One after the other, because a bet on a slow connection is more urgent.
  for (const key of Object.keys(loadedOnce) as LoadedOnce[]) {
    await renewSetting(key).catch(() => debugLog(`${key} could not be renewed`));
    // After another reconnect, a newer run requests all of them.
    if (opening !== openings) return;
  }
};

const updateConfig = (text: string) => {
  const { key, value } = asMap(parseJson(text));
  if (typeof key !== 'string' || !(key in settingChanges)) return;
  const name = key as keyof ServerSettings;
  applySetting(
    name,
    name === 'SHOW_USER_REPORT' || typeof value !== 'string' ? (value ?? null) : parseJson(value),
  );
};

const announceLongDragon = (text: string) => {
  const release = asMap(parseJson(text));
  required(readInteger, release, 'lotteryId');
  for (const key of ['lotteryCode', 'shortExpect', 'expect']) readText(release, key);
  eventBus.post(new EventData('lotteryLongDragonReleased', release));
};

/** Longer than the pause between two heartbeats. */
const LONG_PAUSE_MS = 10_000;
/** When the server's time last arrived, on the device's clock. */
let lastArrival = Number.POSITIVE_INFINITY;

/** After a long pause, the time may have been sent before the phone fell asleep. */
const takeServerTime = (text: string) => {
  const now = Date.now();
  const pause = now - lastArrival;
  lastArrival = now;
  setServerClock(Number(text), pause > LONG_PAUSE_MS ? pause : 0);
};

/** Sets the server's clock, and applies changes that the platform pushes. */
export const noticeWsHandler: SocketHandler = {
  catchUp() {
    maintenance.reload();
    renewSettings();
    // Until it reloads, an open list of streaks would sell no bets.
    eventBus.post(new EventData(EventData.EventKey_LotteryLongDragonReleased, {}));
  },

  invokeMethod(cmd, text) {
    switch (cmd) {
      case 'heartbeat':
        if (/^\d+$/.test(text)) takeServerTime(text);
        break;
      case 'debug':
        debugLog(text);
        break;
      case 'updateConfig':
      case 'lotteryExpectOpened':
        updateConfig(text);
        break;
      case 'lotteryLongDragonReleased':
        announceLongDragon(text);
        break;
    }
  },
};
