import { debugLog } from '../device/debugLog';
import { isMovingMoney } from '../server/HttpUtil';

/** The address of this document's entry script, whose name changes with each release. */
const findOwnCode = () => document.querySelector('script[type=module][src]')?.getAttribute('src');

const isOutOfDate = async () => {
  const response = await fetch(document.baseURI, { cache: 'no-store' });
  const ownCode = findOwnCode();
  return response.ok && ownCode !== undefined && !(await response.text()).includes(`${ownCode}"`);
};

/**
 * Reloads the client after a release, which may have removed the files it still needs. Waits for pending payments first,
 * because a reload would lose their outcome.
 */
export const replaceOldClient = async () => {
  try {
    if (!(await isOutOfDate())) return;
  } catch {
    // Offline: can't tell.
    return;
  }
  debugLog('reloading for a new release');
  const reload = () => {
    if (!isMovingMoney.get()) location.reload();
  };
  isMovingMoney.subscribe(reload);
  reload();
};
