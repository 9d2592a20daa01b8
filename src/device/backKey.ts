/** Listens to Android's back key in the native shell. In browsers, the history reports it. */
export const listenToBackKey = async (goBack: () => void) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return;
  const { App } = await import('@capacitor/app');
  await App.addListener('backButton', goBack);
};
