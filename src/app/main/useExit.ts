import { useRef } from 'react';
import { exitClient } from '../../device/exitClient';
import { leaveClient } from '../../navigation/layers';
import { useBack } from '../../navigation/PageContext';
import { showToast } from '../../ui/dialog/showToast';

/** Two presses of the back key within two seconds leave the client. */
export const useExit = () => {
  const lastPress = useRef<number>(undefined);
  useBack(() => {
    const now = Date.now();
    if (lastPress.current !== undefined && now - lastPress.current <= 2000) {
      if (!exitClient()) leaveClient();
      return;
    }
    lastPress.current = now;
    showToast('再按一次退出！');
  });
};
