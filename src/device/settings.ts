type Platform = 'android' | 'ios';

const read = (name: string): string => {
  const value: unknown = import.meta.env[name];
  if (typeof value !== 'string' || !value) throw new Error(`The client was built without ${name}.`);
  return value;
};

/** The native shell reports its platform; elsewhere the build setting applies. */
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
    /** Where browsers request the server's address. The native shell has its own. */
    discovery: String(import.meta.env.CLIENT_DISCOVERY ?? '').split(','),
  } as const;
};

let settings: ReturnType<typeof readSettings> | undefined;

/** Reads the build's settings once. Throws an error with the name of a missing one, such as the key for another platform. */
export const getSettings = () => {
  settings ??= readSettings();
  return settings;
};
