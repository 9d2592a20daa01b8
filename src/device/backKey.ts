/** Android's back key inside the native shell; in a browser the history tells. */
export const listenToBackKey = async (goBack: () => void) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return;
  const { App } = await import('@capacitor/app');
  await App.addListener('backButton', goBack);
};
