import { HostShell } from './HostShell';
import { openUrl } from './openUrl';
import { getSettings } from './settings';

/** Whether an app for the address is installed. A browser doesn't tell and counts as having it. */
const canOpen = async (url: string) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return true;
  const { AppLauncher } = await import('@capacitor/app-launcher');
  return (await AppLauncher.canOpenUrl({ url })).value;
};

/** Opens another app by its address; false when it isn't installed. */
export const openMessenger = async (url: string) => {
  if (!(await canOpen(url))) return false;
  // Android's host starts this one by its package, the address would open a conversation with nobody.
  const isStartedByName = url.startsWith('mqqwpa') && getSettings().platform === 'android';
  if (isStartedByName && HostShell.isPresent)
    HostShell.tell('openAppByPackageName', { packageName: 'com.tencent.mobileqq' });
  else await openUrl(url);
  return true;
};
