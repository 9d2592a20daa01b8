/** Closes the client in the native shell. Returns false in browsers, where pages can't close themselves. */
export const exitClient = (): boolean => {
  if (!globalThis.Capacitor?.isNativePlatform()) return false;
  import('@capacitor/app').then(({ App }) => App.exitApp());
  return true;
};
