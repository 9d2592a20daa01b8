import { debugLog } from './debugLog';

const prefix = 'tabText.';
const memory = new Map<string, string>();
/** The texts that outlive a login. The cart knows its owner, who can be a visitor. */
const lasting: readonly string[] = ['cart'];

/**
 * Texts that survive a reload of the tab, but not its closing. Phones reload tabs in the background. If the browser
 * blocks storage, the texts are lost at a reload.
 */
export const tabTexts = {
  find(key: string): string | undefined {
    try {
      return memory.get(key) ?? sessionStorage.getItem(prefix + key) ?? undefined;
    } catch {
      return undefined;
    }
  },

  keep(key: string, text: string) {
    memory.set(key, text);
    try {
      sessionStorage.setItem(prefix + key, text);
    } catch {
      debugLog('a text could not be stored for the tab');
    }
  },

  /** Clears what belongs to a login. */
  clear() {
    for (const key of memory.keys()) if (!lasting.includes(key)) memory.delete(key);
    try {
      for (const name of Object.keys(sessionStorage))
        if (name.startsWith(prefix) && !lasting.includes(name.slice(prefix.length)))
          sessionStorage.removeItem(name);
    } catch {
      debugLog('the texts of the tab could not be cleared');
    }
  },
};
