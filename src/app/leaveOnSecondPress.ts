import { exitClient } from '../device/exitClient';
import { leaveClient } from '../navigation/layers';
import { showToast } from '../ui/dialog/showToast';

let lastPress = Number.NEGATIVE_INFINITY;

/** Handles the back key where there is no page to return to: a second press within two seconds leaves the client. */
export const leaveOnSecondPress = () => {
  const now = performance.now();
  if (now - lastPress <= 2000) {
    if (!exitClient()) leaveClient();
    return;
  }
  lastPress = now;
  showToast('再按一次退出！');
};
