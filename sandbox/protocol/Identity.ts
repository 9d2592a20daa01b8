/** The builds that may call the server, and the shared cipher key. */
export interface Identity {
  readonly cipherKey: string;
  readonly apps: readonly {
    readonly source: string;
    readonly key: string;
    readonly secret: string;
  }[];
}

/** Reads the identity of a client that was built with these settings. */
export const readIdentity = (env: Readonly<Record<string, string>>): Identity => {
  const read = (name: string) => {
    const value = env[`CLIENT_${name}`];
    if (!value) throw new Error(`The setting CLIENT_${name} is missing.`);
    return value;
  };
  return {
    cipherKey: read('CIPHER_KEY'),
    apps: [
      { source: 'Android', key: read('APP_KEY_ANDROID'), secret: read('APP_SECRET_ANDROID') },
      { source: 'IOS', key: read('APP_KEY_IOS'), secret: read('APP_SECRET_IOS') },
    ],
  };
};
