import { version } from '../../package.json';

export interface AppInfo {
  readonly name: string;
  readonly version: string;
  /** Empty in browsers, where nothing is installed. */
  readonly build: string;
}

export const loadAppInfo = async (): Promise<AppInfo> => {
  if (!globalThis.Capacitor?.isNativePlatform())
    return { name: document.title, version, build: '' };
  const { App } = await import('@capacitor/app');
  return App.getInfo();
};
