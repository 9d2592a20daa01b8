import { debugLog } from './debugLog';

type Turning = 'upright' | 'sideways' | 'freely';

/** Locks the screen's orientation. Browsers allow this only in full screen. */
const turn = async (turning: Turning) => {
  const orientation: Partial<ScreenOrientation> | undefined = globalThis.screen?.orientation;
  if (turning === 'freely') orientation?.unlock?.();
  else await orientation?.lock?.(turning === 'upright' ? 'portrait-primary' : 'landscape');
};

/** Only the native shell can hide the system's bars. */
const showBars = async (isShown: boolean) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return;
  const { SystemBars } = await import('@capacitor/core');
  await (isShown ? SystemBars.show() : SystemBars.hide());
};

/** Sets the allowed orientation of the screen, and whether the system's bars are visible. */
export const setScreenMode = async (turning: Turning, hasBars: boolean) => {
  for (const change of [turn(turning), showBars(hasBars)])
    change.catch(() => debugLog('the screen stays as it is'));
};
