import { debugLog } from '../device/debugLog';
import { isMovingMoney } from '../server/HttpUtil';

/** The code that this document began with; a release brings code of another name. */
const findOwnCode = () => document.querySelector('script[type=module][src]')?.getAttribute('src');

const isOutOfDate = async () => {
  const response = await fetch(document.baseURI, { cache: 'no-store' });
  const ownCode = findOwnCode();
  return response.ok && ownCode !== undefined && !(await response.text()).includes(`${ownCode}"`);
};

/**
 * After a release the server no longer has the pages of the client that is open, so it begins anew; but never while
 * money is on its way, whose outcome would get lost.
 */
export const replaceOldClient = async () => {
  try {
    if (!(await isOutOfDate())) return;
  } catch {
    // Without a connection nothing is known.
    return;
  }
  debugLog('another release is there');
  const reload = () => {
    if (!isMovingMoney.get()) location.reload();
  };
  isMovingMoney.subscribe(reload);
  reload();
};
