import { HostShell } from './HostShell';
import { openUrl } from './openUrl';
import { getSettings } from './settings';

/** Returns whether an app for the address is installed. Browsers can't find out, so they return true. */
const canOpen = async (url: string) => {
  if (!globalThis.Capacitor?.isNativePlatform()) return true;
  const { AppLauncher } = await import('@capacitor/app-launcher');
  return (await AppLauncher.canOpenUrl({ url })).value;
};

/** Opens another app by its address. Returns false if it isn't installed. */
export const openMessenger = async (url: string) => {
  if (!(await canOpen(url))) return false;
  // The Android shell starts this app by its package name, because the address would open an empty conversation.
  const isStartedByName = url.startsWith('mqqwpa') && getSettings().platform === 'android';
  if (isStartedByName && HostShell.isPresent)
    HostShell.tell('openAppByPackageName', { packageName: 'com.tencent.mobileqq' });
  else await openUrl(url);
  return true;
};
