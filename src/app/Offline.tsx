import { useEffect } from 'react';
import { openLayer } from '../navigation/layers';
import { networkErrorText } from '../server/OapError';
import { reconnect } from '../services/startUp/startUp';
import { isOffline, startUpState } from '../services/startUp/startUpState';
import { openDialog } from '../ui/dialog/openDialog';
import { showToast } from '../ui/dialog/showToast';
import { ErrorPage } from '../ui/page/ErrorPage';
import { leaveOnSecondPress } from './leaveOnSecondPress';
import styles from './Offline.module.css';

const text = '网络链接请求超时...';

const retry = async () => {
  await reconnect();
  if (isOffline(startUpState.get())) showToast(networkErrorText);
};

/** Covers all pages and dialogs until the connection returns, and keeps the back key from them. */
export const Offline = () => {
  useEffect(() => {
    const dialog = openDialog(
      <div className={styles.screen}>
        <ErrorPage text={text} buttonText="重新连接" callBack={retry} />
      </div>,
      { label: text, frame: 'none', leaveBy: 'nothing', isAbovePages: true },
    );
    const closeLayer = openLayer(leaveOnSecondPress);
    return () => {
      closeLayer();
      dialog.close();
    };
  }, []);
  return null;
};
