type Platform = 'android' | 'ios';

const read = (name: string): string => {
  const value: unknown = import.meta.env[name];
  if (typeof value !== 'string' || !value) throw new Error(`The build setting ${name} is missing.`);
  return value;
};

/** Inside a native shell the shell says which platform it is, elsewhere the build setting does. */
const readPlatform = (): Platform => {
  const shell = globalThis.Capacitor?.getPlatform();
  const platform = shell && shell !== 'web' ? shell : read('CLIENT_PLATFORM');
  if (platform !== 'android' && platform !== 'ios')
    throw new Error('CLIENT_PLATFORM must be android or ios.');
  return platform;
};

const readSettings = () => {
  const platform = readPlatform();
  const suffix = platform === 'ios' ? 'IOS' : 'ANDROID';
  return {
    platform,
    appKey: read(`CLIENT_APP_KEY_${suffix}`),
    appSecret: read(`CLIENT_APP_SECRET_${suffix}`),
    cipherKey: read('CLIENT_CIPHER_KEY'),
    /** Where a browser asks for the server's address; a host shell supplies its own. */
    discovery: String(import.meta.env.CLIENT_DISCOVERY ?? '').split(','),
  } as const;
};

let settings: ReturnType<typeof readSettings> | undefined;

/** The build's settings, read once. A missing one fails with its name. */
export const getSettings = () => {
  settings ??= readSettings();
  return settings;
};
