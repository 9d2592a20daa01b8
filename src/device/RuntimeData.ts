import type { ProviderName } from '../domain/providers/providers';
import { debugLog } from './debugLog';
import { type KeyValueStore, openKeyValueStore } from './keyValueStore';

/** The types of the runtime values by key. */
export interface RuntimeKey extends Record<`gameMoney.${ProviderName}`, boolean> {
  token: string;
  sessionId: string;
  alreadyShowNoticeAlert: boolean;
  alreadyShowWeakPasswordAlert: boolean;
  floatButtonShowPreferenceKey: boolean;
  /** Until when a payment whose answer got lost can still be charged, on the device's clock. */
  lateUntil: number;
  /** Where the floating menu was dragged, in pixels from the screen's top left corner. */
  floatingMenuPlace: { readonly x: number; readonly y: number };
  quickRedPacketSetting: Readonly<
    Record<'cattleMoneys' | 'cattleQuantitys' | 'thunderPacketMoneys', readonly unknown[]>
  >;
}

const prefix = 'RuntimeKey.';
const secretKeys: readonly string[] = ['RuntimeKey.token', 'RuntimeKey.sessionId'];
const memory = new Map<string, unknown>();
let lastWrite: Promise<void> = Promise.resolve();

/** Writes in the order of the calls. */
const queueWrite = (write: (store: KeyValueStore) => Promise<void>) => {
  lastWrite = lastWrite
    .then(async () => write(await openKeyValueStore()))
    .catch(() => debugLog('a runtime value could not be written'));
};

const shown = (key: string, text: string) => (secretKeys.includes(key) ? '' : text);

/** Reads the stored values by their names. Ignores damaged entries and a store that can't be opened. */
const readStored = async () => {
  const values = new Map<string, unknown>();
  try {
    const entries = await (await openKeyValueStore()).readAll();
    for (const [name, text] of entries) {
      if (!name.startsWith(prefix)) continue;
      try {
        values.set(name, JSON.parse(text));
        debugLog(`${name} :${shown(name, text)}`);
      } catch {
        debugLog(`${name} is damaged and left out`);
      }
    }
  } catch {
    debugLog('the stored runtime values could not be read');
  }
  return values;
};

/** Values that the whole client shares outside the store. Some survive a restart. */
export const RuntimeData = {
  /** The address of the platform server, discovered at every start. */
  apiServer: '',
  /** The server's clock minus this device's, in milliseconds. */
  localTimeDifference: 0,
  umengDeviceToken: undefined as string | undefined,

  get<K extends keyof RuntimeKey>(key: K): RuntimeKey[K] | undefined {
    return memory.get(prefix + key) as RuntimeKey[K] | undefined;
  },

  set<K extends keyof RuntimeKey>(key: K, value: RuntimeKey[K], isPersistence = false) {
    const name = prefix + key;
    memory.set(name, value);
    if (!isPersistence) return;
    const text = JSON.stringify(value);
    debugLog(`保存持久化数据,${name}:${shown(name, text)}`);
    queueWrite((store) => store.set(name, text));
  },

  /**
   * Removes a value, also from the device unless another tab has replaced it there: the end of this tab's session
   * mustn't end that tab's.
   */
  remove(key: keyof RuntimeKey) {
    const name = prefix + key;
    const text = JSON.stringify(memory.get(name));
    memory.delete(name);
    queueWrite(async (store) => {
      if ((await store.readAll()).get(name) === text) await store.remove(name);
    });
  },

  /** Calls `handle` when another tab removes the value that this tab has. */
  listenToRemoval(key: keyof RuntimeKey, handle: () => void) {
    addEventListener('storage', ({ key: name, oldValue, newValue }) => {
      const isHeld = oldValue === JSON.stringify(memory.get(prefix + key));
      if (name === prefix + key && newValue === null && isHeld) handle();
    });
  },

  /** Restores the values of earlier runs. */
  async loadConfig() {
    for (const [name, value] of await readStored()) memory.set(name, value);
    return true;
  },

  /** Reads values again, because other tabs may have changed them. */
  async reload(keys: readonly (keyof RuntimeKey)[]) {
    await lastWrite;
    const values = await readStored();
    for (const key of keys) memory.set(prefix + key, values.get(prefix + key));
  },
};
