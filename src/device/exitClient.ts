/** Closes the client inside the native shell. False in a browser, where only the history leads out. */
export const exitClient = (): boolean => {
  if (!globalThis.Capacitor?.isNativePlatform()) return false;
  import('@capacitor/app').then(({ App }) => App.exitApp());
  return true;
};
