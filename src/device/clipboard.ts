let isRefused = false;

/** Where a page may not read the clipboard, only the phone's own menu can paste. */
export const canReadClipboard = () =>
  !isRefused && !globalThis.Capacitor?.isNativePlatform() && Boolean(navigator.clipboard?.readText);

/** Fails when the user or the browser refuses; from then on it isn't tried again. */
export const readClipboard = async () => {
  try {
    return await navigator.clipboard.readText();
  } catch (error) {
    isRefused = true;
    throw error;
  }
};
