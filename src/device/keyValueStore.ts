/** Stores small texts that survive a restart. */
export interface KeyValueStore {
  readAll(): Promise<ReadonlyMap<string, string>>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

const browserStore: KeyValueStore = {
  async readAll() {
    return new Map(Object.entries(localStorage));
  },
  async set(key, text) {
    localStorage.setItem(key, text);
  },
  async remove(key) {
    localStorage.removeItem(key);
  },
};

const installedKey = 'isInstalled';

/** The native shell's store is encrypted, because it contains a session id. */
const openNativeStore = async (): Promise<KeyValueStore> => {
  const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  // iOS keeps this store when the app is deleted, but not the web view's own. Installed again, the app mustn't open as its
  // last member.
  if (localStorage.getItem(installedKey) === null) {
    await SecureStorage.removeItem('RuntimeKey.sessionId');
    localStorage.setItem(installedKey, 'true');
  }
  return {
    async readAll() {
      const entries = new Map<string, string>();
      for (const key of await SecureStorage.keys()) {
        // An entry can't be decrypted after the system has changed its keys.
        const text = await SecureStorage.getItem(key).catch(() => null);
        if (text !== null) entries.set(key, text);
      }
      return entries;
    },
    set: (key, text) => SecureStorage.setItem(key, text),
    remove: (key) => SecureStorage.removeItem(key),
  };
};

let store: Promise<KeyValueStore> | undefined;

export const openKeyValueStore = (): Promise<KeyValueStore> => {
  store ??= globalThis.Capacitor?.isNativePlatform()
    ? openNativeStore()
    : Promise.resolve(browserStore);
  // The next call tries again.
  store.catch(() => {
    store = undefined;
  });
  return store;
};
