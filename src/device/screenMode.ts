import { debugLog } from './debugLog';

type Turning = 'upright' | 'sideways' | 'freely';

const turn = async (turning: Turning) => {
  const { ScreenOrientation } = await import('@capacitor/screen-orientation');
  if (turning === 'freely') await ScreenOrientation.unlock();
  else
    await ScreenOrientation.lock({ orientation: turning === 'upright' ? 'portrait' : 'landscape' });
};

const showBars = async (isShown: boolean) => {
  const { SystemBars } = await import('@capacitor/core');
  await (isShown ? SystemBars.show() : SystemBars.hide());
};

/** Sets how the screen may turn, and whether the system's bars are visible. Only the native shell can change them. */
export const setScreenMode = (turning: Turning, hasBars: boolean) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return;
  for (const change of [turn(turning), showBars(hasBars)])
    change.catch(() => debugLog('the screen stays as it is'));
};
