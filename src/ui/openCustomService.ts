import { debugLog } from '../device/debugLog';
import { openUrl } from '../device/openUrl';
import { SysConfigApi } from '../server/apis/SysConfigApi';
import { errorMessage } from '../server/OapError';
import { Modal } from './dialog/Modal';
import { showToast } from './dialog/showToast';

const openAddress = async (address: Promise<string>) => {
  try {
    await openUrl(await Modal.loadingWhile(address));
  } catch (error) {
    showToast(errorMessage(error));
  }
};

/** Warns of impostors, then opens the platform's help page outside the client. */
export const openCustomService = () => {
  // Requested while the user reads the warning, because browsers open a window only shortly after a tap.
  const address = SysConfigApi.getConfig('CUSTOM_SERVICE_URL');
  address.catch(() => debugLog('the address of the customer service could not be loaded'));
  Modal.alert('为了您的账号和资金安全，在线客服人员不会主动索取任何密码信息', {
    title: '安全提示',
    callBack: () => void openAddress(address),
  });
};
