export type Connectivity = 'none' | 'wifi' | 'mobile';

const readBrowser = (): Connectivity => (navigator.onLine ? 'wifi' : 'none');
const isNative = () => globalThis.Capacitor?.isNativePlatform() ?? false;

const toConnectivity = (type: string): Connectivity =>
  type === 'none' ? 'none' : type === 'cellular' ? 'mobile' : 'wifi';

export const checkConnectivity = async (): Promise<Connectivity> => {
  if (!isNative()) return readBrowser();
  try {
    const { Network } = await import('@capacitor/network');
    return toConnectivity((await Network.getStatus()).connectionType);
  } catch {
    return readBrowser();
  }
};

/** Calls `handle` at every change, until the client closes. */
export const listenToConnectivity = async (handle: (connectivity: Connectivity) => void) => {
  if (isNative()) {
    const { Network } = await import('@capacitor/network');
    await Network.addListener('networkStatusChange', (status) =>
      handle(toConnectivity(status.connectionType)),
    );
    return;
  }
  addEventListener('online', () => handle(readBrowser()));
  addEventListener('offline', () => handle(readBrowser()));
};
