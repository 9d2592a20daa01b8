import { createObservable } from '../store/observable';

/** Where a page may not read the clipboard, only the phone's own menu can paste. */
export const canReadClipboard = createObservable(
  !globalThis.Capacitor?.isNativePlatform() && Boolean(globalThis.navigator?.clipboard?.readText),
);

/** Fails when the user or the browser refuses; from then on it isn't tried again. */
export const readClipboard = async () => {
  try {
    return await navigator.clipboard.readText();
  } catch (error) {
    canReadClipboard.set(false);
    throw error;
  }
};
