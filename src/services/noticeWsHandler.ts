import { debugLog } from '../device/debugLog';
import { setServerClock } from '../device/serverClock';
import { wait } from '../device/timing';
import { type Json, parseJson } from '../domain/json/parseJson';
import { asMap, readInteger, readText, required } from '../domain/json/read';
import { type ServerSettings, serverSettingReaders } from '../domain/settings/ServerSettings';
import { SysConfigApi } from '../server/apis/SysConfigApi';
import { NoticeWsManager } from '../server/sockets/socketManagers';
import type { SocketHandler } from '../server/sockets/WsManagerUtils';
import { eventBus } from '../store/eventBus';
import { EventData } from '../store/events/EventData';
import { store } from '../store/store';
import { logIn } from './account/logIn';
import { vipGift } from './account/vip';
import {
  chatSettings,
  gameSettings,
  startTime,
  userReportSetting,
  vipGiftSettings,
} from './platformSettings';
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

/** The owners of these settings, the most important one first. */
const settings = {
  SYSTEM_MAINTENANCE_SETTINGS: maintenance,
  IM_CHAT_CONFIG: chatSettings,
  SHOW_USER_REPORT: userReportSetting,
  VIP_TODAY_PLUS_GIFT_CONFIG: vipGiftSettings,
  THIRD_GAME_CONFIG: gameSettings,
};
type Pushed = keyof typeof settings;

/** Requests a setting and applies it if it has changed. */
const renewSetting = async <Key extends Pushed>(key: Key) => {
  const { state } = settings[key];
  const before = state.get();
  const value = await SysConfigApi.getConfig(key);
  // A push that has arrived meanwhile is newer.
  if (state.get() === before && JSON.stringify(value) !== JSON.stringify(before.value))
    settingChanges[key]?.(value);
};

let openings = 0;
const RETRY_MS = 30_000;

/** Renews one setting after the other, because a bet on a slow connection is more urgent. Retries what has failed. */
const renewSettings = async (keys: readonly Pushed[], opening: number) => {
  const failed: Pushed[] = [];
  for (const key of keys) {
    // After a reconnect, a newer run renews all of them.
    if (opening !== openings) return;
    await renewSetting(key).catch(() => failed.push(key));
  }
  if (failed.length === 0) return;
  await wait(RETRY_MS);
  renewSettings(failed, opening);
};

/** Longer than most starts take. */
const START_MS = 10_000;

/** Lists the settings that can have changed before the channel opened. */
const listOutdated = () => {
  // The clock may have been put back since then.
  const isStarting = openings === 1 && Math.abs(Date.now() - startTime) < START_MS;
  // The start has just loaded them all, but a maintenance may have kept it from that.
  return isStarting
    ? (['SYSTEM_MAINTENANCE_SETTINGS'] as const)
    : (Object.keys(settings) as Pushed[]);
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

/** After a long pause, requests the time again: this one may have been sent before the phone fell asleep. */
const takeServerTime = (text: string) => {
  const now = Date.now();
  const pause = now - lastArrival;
  lastArrival = now;
  if (pause > LONG_PAUSE_MS) NoticeWsManager.instance?.beat();
  else setServerClock(Number(text));
};

/** Sets the server's clock, and applies changes that the platform pushes. */
export const noticeWsHandler: SocketHandler = {
  catchUp() {
    openings += 1;
    renewSettings(listOutdated(), openings);
    // Until it reloads, an open list of streaks would sell no bets.
    eventBus.post(new EventData('lotteryLongDragonReleased', {}));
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
