import { debugLog } from './debugLog';

const prefix = 'tabText.';
const memory = new Map<string, string>();

/**
 * Texts that last as long as the tab and survive its reload, which phones do to tabs in the background. Where the browser
 * blocks storage, they last until the reload.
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
