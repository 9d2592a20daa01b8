import { debugLog } from './debugLog';

type Turning = 'upright' | 'sideways' | 'freely';

/** Browsers obey only where the client fills the screen by itself; elsewhere the phone's own setting counts. */
const turn = async (turning: Turning) => {
  const orientation: Partial<ScreenOrientation> | undefined = globalThis.screen?.orientation;
  if (turning === 'freely') orientation?.unlock?.();
  else await orientation?.lock?.(turning === 'upright' ? 'portrait-primary' : 'landscape');
};

/** A browser keeps its own bars; inside the native shell the system's can go. */
const showBars = async (isShown: boolean) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return;
  const { SystemBars } = await import('@capacitor/core');
  await (isShown ? SystemBars.show() : SystemBars.hide());
};

/** Says how the screen may turn, and whether the system's bars are shown. */
export const setScreenMode = async (turning: Turning, hasBars: boolean) => {
  for (const change of [turn(turning), showBars(hasBars)])
    change.catch(() => debugLog('the screen stays as it is'));
};
