import { debugLog } from './debugLog';

/**
 * Small texts that last as long as the tab: also when it is loaded anew, as phones do with a tab that was out of sight.
 * Where the browser keeps nothing there are none.
 */
export const tabTexts = {
  find(key: string): string | undefined {
    try {
      return sessionStorage.getItem(key) ?? undefined;
    } catch {
      return undefined;
    }
  },
  keep(key: string, text: string) {
    try {
      sessionStorage.setItem(key, text);
    } catch {
      debugLog('a text could not be kept for the tab');
    }
  },
};
