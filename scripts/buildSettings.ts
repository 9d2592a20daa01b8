export type Settings = Readonly<Record<string, string | undefined>>;

/** The names of the app key and secret that the platform has issued for Android or for iOS. */
const listAppNames = ({ CLIENT_PLATFORM: platform, CLIENT_APP_KEY_IOS: iosKey }: Settings) => {
  const isIos = platform ? platform === 'ios' : Boolean(iosKey);
  return ['KEY', 'SECRET'].map((kind) => `CLIENT_APP_${kind}_${isIos ? 'IOS' : 'ANDROID'}`);
};

const isDiscoveryAddress = (text: string) => {
  const address = text.trim();
  // Without a scheme, "host/path" would lead to a path of the client's own host. Other separators than commas would make
  // one address of several.
  return (
    /^(https?:\/)?\/[^/][^\s;|]*$/i.test(address) && URL.canParse(address, 'https://client.example')
  );
};

const describeFaults = (settings: Settings): readonly string[] => {
  const { CLIENT_PLATFORM: platform, CLIENT_CIPHER_KEY: cipherKey = '' } = settings;
  const addresses = (settings.CLIENT_DISCOVERY ?? '').split(',').filter(Boolean);
  const faults = {
    'CLIENT_PLATFORM must be android or ios': platform !== 'android' && platform !== 'ios',
    ...Object.fromEntries(
      listAppNames(settings).map((name) => [
        `${name} is missing, or begins or ends with a blank`,
        !/^\S(.*\S)?$/.test(settings[name] ?? ''),
      ]),
    ),
    'CLIENT_CIPHER_KEY must have 32 hexadecimal digits': !/^[\da-f]{32}$/i.test(cipherKey),
    'CLIENT_DISCOVERY must list addresses such as https://host/file or /file, separated by commas':
      addresses.length === 0 || !addresses.every(isDiscoveryAddress),
  };
  return Object.entries(faults).flatMap(([text, isFaulty]) => (isFaulty ? text : []));
};

/** Fails with all missing and malformed settings: a client built with them shows a blank page or a network error. */
export const checkSettings = (settings: Settings) => {
  const faults = describeFaults(settings);
  if (faults.length > 0)
    throw new Error(
      [
        'The build settings in the environment are faulty; .env.development explains them.',
        ...faults,
      ].join('\n- '),
    );
};

/** Returns the settings that the client contains, as replacements in its code. Everybody can read them there. */
export const publishSettings = (settings: Settings) =>
  Object.fromEntries(
    ['CLIENT_PLATFORM', ...listAppNames(settings), 'CLIENT_CIPHER_KEY', 'CLIENT_DISCOVERY']
      .filter((name) => settings[name] !== undefined)
      .map((name) => [`import.meta.env.${name}`, JSON.stringify(settings[name])]),
  );
