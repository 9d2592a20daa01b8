type Settings = Readonly<Record<string, string | undefined>>;

const isDiscoveryAddress = (text: string) => {
  const address = text.trim();
  // Without a scheme, "host/path" would lead to a path of the client's own host.
  return /^(https?:\/)?\/[^/]/i.test(address) && URL.canParse(address, 'https://client.example');
};

const describeFaults = (settings: Settings): readonly string[] => {
  const { CLIENT_PLATFORM: platform, CLIENT_CIPHER_KEY: cipherKey = '' } = settings;
  const isIos = platform ? platform === 'ios' : Boolean(settings.CLIENT_APP_KEY_IOS);
  const ofPlatform = ['KEY', 'SECRET'].map((kind) => `APP_${kind}_${isIos ? 'IOS' : 'ANDROID'}`);
  const addresses = (settings.CLIENT_DISCOVERY ?? '').split(',').filter(Boolean);
  const faults = {
    'CLIENT_PLATFORM must be android or ios': platform !== 'android' && platform !== 'ios',
    ...Object.fromEntries(
      ofPlatform.map((name) => [`CLIENT_${name} is missing`, !settings[`CLIENT_${name}`]?.trim()]),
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
