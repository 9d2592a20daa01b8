import { debugLog } from '../device/debugLog';
import { wait } from '../device/timing';
import { isMovingMoney } from '../server/HttpUtil';
import { keepCart } from '../services/betting/keepCart';

/** The address of this document's entry script, whose name changes with each release. */
const findOwnCode = () => document.querySelector('script[type=module][src]')?.getAttribute('src');

const isOutOfDate = async () => {
  const response = await fetch(document.baseURI, { cache: 'no-store' });
  const ownCode = findOwnCode();
  return response.ok && ownCode !== undefined && !(await response.text()).includes(`${ownCode}"`);
};

const isUserBusy = () => isMovingMoney.get() || document.querySelector('dialog') !== null;

/** Outcomes appear within this time, and are no longer stored for the next start. */
const QUIET_MS = 4000;

/** Waits until payments are answered and the user has closed all dialogs, such as one with an outcome. */
const awaitUser = async () => {
  while (isUserBusy()) {
    while (isUserBusy()) await wait(500);
    await wait(QUIET_MS);
  }
};

/**
 * Reloads the client after a release, which may have removed the files it still needs. The cart survives.
 */
export const replaceOldClient = async () => {
  try {
    if (!(await isOutOfDate())) return;
  } catch {
    // Without a connection, there is no telling.
    return;
  }
  await awaitUser();
  debugLog('reloading for a new release');
  keepCart();
  location.reload();
};
