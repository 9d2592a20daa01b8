import { debugLog } from './debugLog';
import { getSettings } from './settings';

/** The methods of the host shell and what each takes. */
export interface HostMethods {
  getHostServer: undefined;
  getHostServer1: undefined;
  getHostServer2: undefined;
  getDeviceToken: undefined;
  changeScreenOrientation: readonly [number, number];
  checkEgretStatus: undefined;
  requestEgretGameBasicUpdate: undefined;
  startEgretGame: readonly [token: string, gameType: number];
  leaveEgretGame: undefined;
  leavePGGame: undefined;
  showGlobalAlert: { title: string; message: string; okCallbackAction: string };
  toggleFloatMenuWithRefreshExist: 'show' | 'hide';
  checkUpdate: undefined;
  shareNative: { shareText: string; shareUrl: string };
  openAppByPackageName: { packageName: string };
}

const discoveryMethods = ['getHostServer', 'getHostServer1', 'getHostServer2'];

/** Stands for the host where there is none: the discovery addresses come from the settings, all else is nothing. */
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

  /** Calls a host method; fails when the host does. */
  async call<M extends keyof HostMethods>(
    method: M,
    ...[argument]: HostMethods[M] extends undefined ? [] : [HostMethods[M]]
  ): Promise<unknown> {
    const bridge = globalThis.hostShell;
    return bridge
      ? bridge.invoke('com.tarn.plugins/native', method, argument)
      : answerInBrowser(method);
  },

  /** For methods whose answer nobody reads: a host that fails has answered nothing. */
  tell<M extends keyof HostMethods>(
    method: M,
    ...argument: HostMethods[M] extends undefined ? [] : [HostMethods[M]]
  ) {
    HostShell.call(method, ...argument).catch(() => debugLog(`host method failed: ${method}`));
  },

  /** The events of the game engines; Android sends them as streams, iOS as messages. */
  listenToGames(kind: 'game' | 'pggame', handle: (event: unknown) => void) {
    const form = getSettings().platform === 'android' ? 'event' : 'message';
    globalThis.hostShell?.listen(`com.tarn.${kind}/${form}`, handle);
  },
};
