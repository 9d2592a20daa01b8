import { debugLog } from './debugLog';

const prefix = 'notice.';

/** Notices to the other open tabs of the client. Without browser storage, tabs can't notify each other. */
export const tabNotices = {
  post(topic: string, text: string) {
    try {
      // Browsers report only changed values.
      localStorage.setItem(prefix + topic, `${text} ${Date.now()}`);
    } catch {
      debugLog('other tabs could not be notified');
    }
  },

  listen(topic: string, handle: (text: string) => void) {
    globalThis.addEventListener?.('storage', ({ key, newValue }) => {
      if (key === prefix + topic && newValue) handle(newValue.slice(0, newValue.lastIndexOf(' ')));
    });
  },
};
