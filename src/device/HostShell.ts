import { debugLog } from './debugLog';
import { getSettings } from './settings';

/**
 * The methods that a native shell must supply, and their arguments. A method answers nothing unless its comment says so.
 *
 * The shell must also define the globals of shellGlobals.d.ts before the client starts. It sends the events of
 * `listenToGames` and includes the Capacitor plugins of package.json.
 */
export interface HostMethods {
  /**
   * Answers the first of three addresses that return the platform server's address, like those of `CLIENT_DISCOVERY`.
   */
  getHostServer: undefined;
  /** Answers the second one. */
  getHostServer1: undefined;
  /** Answers the third one. */
  getHostServer2: undefined;
  /** Answers the token for push messages, a text. */
  getDeviceToken: undefined;
  /** iOS only. [0, 1] allows only portrait, [0, 0] landscape as well. */
  changeScreenOrientation: readonly [number, number];
  /** Answers a list of { gameId, needUpdate: boolean } for all card games. Game 0 is the base package of their engine. */
  checkEgretStatus: undefined;
  /** Downloads the base package and reports "downloadPercent" events. */
  requestEgretGameBasicUpdate: undefined;
  /** Starts a card game. With an empty token, downloads it and reports "downloadPercent" events. */
  startEgretGame: readonly [token: string, gameType: number];
  /** Ends a running card game. */
  leaveEgretGame: undefined;
  /** Ends a running PG game. */
  leavePGGame: undefined;
  /** Android only. Shows an alert above everything, native games too, and reports "globalAlertCallback" once confirmed. */
  showGlobalAlert: { title: string; message: string; okCallbackAction: string };
  /** Android only. The floating menu over a game page reports "floatButtonInMainActivityEvent". */
  toggleFloatMenuWithRefreshExist: 'show' | 'hide';
  /**
   * Answers { needUpdate: "true" or "false", versionString, lastVersion, filePath }, all texts. The update button opens
   * the address in `filePath`.
   */
  checkUpdate: undefined;
  /** Opens the system's share sheet. */
  shareNative: { shareText: string; shareUrl: string };
  /** Android only. Starts another app. */
  openAppByPackageName: { packageName: string };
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
   * Listens to the events of the native games. Each is an object with a `dataType`. On `com.tarn.game/…`:
   * - "downloadPercent": { gameId, percent } from 0 to 100
   * - "gameStarted" and "gameStoped", spelt like this
   * - "gameNotice": { gameError }, a text for the user
   * - "floatButtonInMainActivityEvent" (Android): { eventAction: "exist" or "refresh" } leaves or reloads the game page
   * - "globalAlertCallback" (Android): { callback }, the `okCallbackAction` of the confirmed alert
   *
   * On `com.tarn.pggame/…`: "pgGameStopped".
   */
  listenToGames(kind: 'game' | 'pggame', handle: (event: unknown) => void) {
    const form = getSettings().platform === 'android' ? 'event' : 'message';
    globalThis.hostShell?.listen(`com.tarn.${kind}/${form}`, handle);
  },
};
