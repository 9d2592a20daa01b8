import { debugLog } from '../../device/debugLog';
import { openKeyValueStore } from '../../device/keyValueStore';
import { isInUse, shareLock } from '../../device/tabLocks';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText, required } from '../../domain/json/read';

/** An outcome that its payer may not have seen yet. */
export interface KeptOutcome {
  /** The name of the payment. */
  readonly title: string;
  readonly message: string;
  /** The lock of the tab that will show it, unless the tab closes first. */
  readonly tab?: string;
}

/** This tab's lock, held as long as the tab is open. */
const ownTab = `payments of tab ${Date.now()} ${Math.random()}`;
shareLock(ownTab);

/** The outcomes that this tab will show itself. Not every browser has locks. */
const ownKeys = new Set<string>();
/** The outcomes that the browser couldn't store, for example because its storage is full. */
const unstored = new Map<string, string>();
let lastWrite: Promise<void> = Promise.resolve();

/** Writes in the order of the calls. */
const write = (key: string, outcome?: KeptOutcome) => {
  const text = outcome && JSON.stringify(outcome);
  lastWrite = lastWrite
    .then(async () => {
      unstored.delete(key);
      const store = await openKeyValueStore();
      await (text ? store.set(key, text) : store.remove(key));
    })
    .catch(() => {
      debugLog('an outcome could not be stored');
      if (text) unstored.set(key, text);
    });
};

const readStored = async (): Promise<ReadonlyMap<string, string>> => {
  try {
    return await (await openKeyValueStore()).readAll();
  } catch {
    debugLog('the stored outcomes could not be read');
    return new Map();
  }
};

const read = (text: string): KeptOutcome | undefined => {
  try {
    const entry = asMap(parseJson(text));
    const tab = readText(entry, 'tab');
    return {
      title: required(readText, entry, 'title'),
      message: required(readText, entry, 'message'),
      ...(tab && { tab }),
    };
  } catch {
    return undefined;
  }
};

/** Stores outcomes until their payers have seen them, even after a logout or a restart. */
export const keptOutcomes = {
  nameKey: (payer: string, kind: string) => `payment.${payer}.${kind}.${Date.now()}`,

  /** Keeps an outcome in case this tab closes before it has shown it. */
  keepForTab(key: string, outcome: KeptOutcome) {
    ownKeys.add(key);
    write(key, { ...outcome, tab: ownTab });
  },

  /** Keeps an outcome for the payer's next login, in any tab. */
  keepForLogin(key: string, outcome: KeptOutcome) {
    ownKeys.delete(key);
    write(key, outcome);
  },

  remove(key: string) {
    ownKeys.delete(key);
    write(key);
  },

  /** Lists a member's outcomes that no open tab is about to show. */
  async list(payer: string): Promise<ReadonlyMap<string, KeptOutcome>> {
    await lastWrite;
    const found = new Map<string, KeptOutcome>();
    for (const [key, text] of [...(await readStored()), ...unstored]) {
      if (!key.startsWith(`payment.${payer}.`) || ownKeys.has(key)) continue;
      const outcome = read(text);
      if (outcome && !(outcome.tab && (await isInUse(outcome.tab)))) found.set(key, outcome);
    }
    return found;
  },
};
