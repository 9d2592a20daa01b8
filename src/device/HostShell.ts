import { debugLog } from './debugLog';
import { getSettings } from './settings';

/**
 * The bridge to the native shell, which defines it as `globalThis.hostShell` before the client starts.
 *
 * The shell is a Capacitor 8 app for Android and iOS. It contains all Capacitor plugins of package.json and the client,
 * built for its platform (`CLIENT_PLATFORM`). It also needs:
 * - in Info.plist: `UISupportedInterfaceOrientations` with portrait and both landscapes, `NSCameraUsageDescription`,
 *   `NSPhotoLibraryAddUsageDescription`, and `LSApplicationQueriesSchemes` with weixin, mqqwpa, mqzone and sinaweibo
 * - in AndroidManifest.xml: `queries` with the same schemes and the package com.tencent.mobileqq
 *
 * The web view must keep its local storage until the app is deleted, which is Capacitor's default. If that is empty, the
 * client takes the app for newly installed and logs its member out.
 *
 * In the shell, the client's origin is `https://localhost` on Android and `capacitor://localhost` on iOS. The platform's
 * servers must allow both (CORS, `frame-ancestors` and `Cross-Origin-Resource-Policy`).
 *
 * Games and other outside pages run in frames, which must not reach the shell. So define this bridge in the main frame
 * only. On iOS, Capacitor's own message handler `bridge` also accepts calls from frames: drop those for which
 * `frameInfo.isMainFrame` is false. On Android, the windows that frames open load in the main frame: let it load
 * nothing but the client. Start other apps only after a tap, and leave `server.allowNavigation` empty.
 *
 * The client moves the member's money when a card game starts and when it ends. So the web view must keep running below
 * the game. If it restarts nevertheless, end the game.
 */
export interface ShellBridge {
  /**
   * Calls one of the `HostMethods` on the channel "com.tarn.plugins/native". Resolves to its answer, and rejects if the
   * method fails or is unknown.
   */
  invoke(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** Calls `handle` with each event of a channel; see `listenToGames`. */
  listen(channel: string, handle: (event: unknown) => void): void;
}

/** The shell's methods and their arguments. A method answers nothing unless its comment says so. */
export interface HostMethods {
  /**
   * Answers the first of three discovery addresses. Each returns {"address": "https://…"} with the address of the
   * platform's server.
   */
  getHostServer: undefined;
  /** Answers the second one. */
  getHostServer1: undefined;
  /** Answers the third one. */
  getHostServer2: undefined;
  /** Answers the token for push messages, a text. */
  getDeviceToken: undefined;
  /**
   * iOS only. [0, 0] lets the shell's own screens turn while a provider's game is open, [0, 1] keeps them upright. The
   * client itself turns with the plugin ScreenOrientation, and card games are always in landscape.
   */
  changeScreenOrientation: readonly [number, number];
  /** Answers a list of { gameId, needUpdate: boolean } for all card games. Game 0 is the base package of their engine. */
  checkEgretStatus: undefined;
  /**
   * Downloads the base package and reports "downloadPercent" events. The start waits for 100 percent, unless this fails
   * or 30 seconds pass without progress.
   */
  requestEgretGameBasicUpdate: undefined;
  /**
   * Starts a card game above the client, and reports "gameStarted" and "gameStoped". With an empty token, downloads it,
   * reports "downloadPercent" events, and answers at the end. Must fail if the download does, because only then can the
   * member try again.
   */
  startEgretGame: readonly [token: string, gameType: number];
  /** Ends a running card game, and reports "gameStoped". */
  leaveEgretGame: undefined;
  /** Only for shells that start PG games themselves: ends a running one, and reports "pgGameStopped". */
  leavePGGame: undefined;
  /**
   * Android only. Shows an alert above everything, native games too, and reports "globalAlertCallback" once confirmed.
   * The client ends a running game just before, which mustn't close the alert.
   */
  showGlobalAlert: { title: string; message: string; okCallbackAction: string };
  /**
   * Android only. Shows or hides a floating menu to leave or reload a game page, which reports
   * "floatButtonInMainActivityEvent".
   */
  toggleFloatMenuWithRefreshExist: 'show' | 'hide';
  /**
   * Answers { needUpdate: "true" or "false", versionString, lastVersion, filePath }, all texts. The client shows the new
   * version as "versionString(lastVersion)", and the update button opens the address in `filePath`.
   */
  checkUpdate: undefined;
  /** iOS only. Opens the system's share sheet. */
  shareNative: { shareText: string; shareUrl: string };
  /** Android only. Starts another app. */
  openAppByPackageName: { packageName: string };
  /**
   * Saves a picture in the phone's photo album, after asking for permission if the system requires it. `type` is a media
   * type such as "image/jpeg", `data` the file in Base64. Fails if the picture isn't saved.
   */
  savePicture: { type: string; data: string };
}

const discoveryMethods = ['getHostServer', 'getHostServer1', 'getHostServer2'];

/** Stands in for the shell in a browser: takes the discovery addresses from the settings and answers nothing else. */
const answerInBrowser = (method: string): unknown => {
  const address = getSettings().discovery[discoveryMethods.indexOf(method)];
  if (discoveryMethods.includes(method)) {
    if (!address) throw new Error(`No address for ${method}`);
    return new URL(address, location.href).href;
  }
  return method === 'getDeviceToken' ? 'browser' : undefined;
};

export const HostShell = {
  get isPresent() {
    return globalThis.hostShell !== undefined;
  },

  /** Calls a method of the shell and returns its answer. Fails if the shell does. */
  async call<M extends keyof HostMethods>(
    method: M,
    ...[argument]: HostMethods[M] extends undefined ? [] : [HostMethods[M]]
  ): Promise<unknown> {
    const bridge = globalThis.hostShell;
    return bridge
      ? bridge.invoke('com.tarn.plugins/native', method, argument)
      : answerInBrowser(method);
  },

  /** Calls a method without waiting for its answer. Ignores failures. */
  tell<M extends keyof HostMethods>(
    method: M,
    ...argument: HostMethods[M] extends undefined ? [] : [HostMethods[M]]
  ) {
    HostShell.call(method, ...argument).catch(() => debugLog(`host method failed: ${method}`));
  },

  /**
   * Listens to the events of the native games, which are objects with a `dataType`.
   *
   * On the channel "com.tarn.game/event" on Android, "com.tarn.game/message" on iOS:
   * - "downloadPercent": { gameId, percent }, a whole number up to 100
   * - "gameStarted" and "gameStoped", spelt like this. Report the end even if the engine has crashed: until then, the
   *   member's money stays in the game.
   * - "gameNotice": { gameError }, a text for the user
   * - "floatButtonInMainActivityEvent" (Android): { eventAction: "exist" or "refresh" } leaves or reloads the game page
   * - "globalAlertCallback" (Android): { callback }, the `okCallbackAction` of the confirmed alert
   *
   * On "com.tarn.pggame/event" or "com.tarn.pggame/message": "pgGameStopped".
   */
  listenToGames(kind: 'game' | 'pggame', handle: (event: unknown) => void) {
    const form = getSettings().platform === 'android' ? 'event' : 'message';
    globalThis.hostShell?.listen(`com.tarn.${kind}/${form}`, handle);
  },
};
