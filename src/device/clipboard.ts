import { createObservable } from '../store/observable';

/** False if only the phone's own menu can paste. */
export const canReadClipboard = createObservable(
  !globalThis.Capacitor?.isNativePlatform() && Boolean(globalThis.navigator?.clipboard?.readText),
);

/** Throws if the user or the browser refuses. `canReadClipboard` is false from then on. */
export const readClipboard = async () => {
  try {
    return await navigator.clipboard.readText();
  } catch (error) {
    canReadClipboard.set(false);
    throw error;
  }
};
