/** Small texts that survive a restart. */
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

/** Inside the native shell the system's own encrypted store holds them, since a session id is among them. */
const openNativeStore = async (): Promise<KeyValueStore> => {
  const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  await SecureStorage.setKeyPrefix('');
  return {
    async readAll() {
      const keys = await SecureStorage.keys();
      const entries = await Promise.all(
        keys.map(async (key) => [key, await SecureStorage.get(key, false)] as const),
      );
      return new Map(entries.map(([key, value]) => [key, String(value)]));
    },
    async set(key, text) {
      await SecureStorage.set(key, text, false);
    },
    async remove(key) {
      await SecureStorage.remove(key);
    },
  };
};

let store: Promise<KeyValueStore> | undefined;

export const openKeyValueStore = (): Promise<KeyValueStore> => {
  store ??= globalThis.Capacitor?.isNativePlatform()
    ? openNativeStore()
    : Promise.resolve(browserStore);
  return store;
};
