import { debugLog } from './debugLog';

const prefix = 'tabText.';
const memory = new Map<string, string>();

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

  clear() {
    memory.clear();
    try {
      for (const name of Object.keys(sessionStorage))
        if (name.startsWith(prefix)) sessionStorage.removeItem(name);
    } catch {
      debugLog('the texts of the tab could not be cleared');
    }
  },
};
