import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { pageStack } from '../navigation/pageStack';
import { RouteHelper } from '../navigation/RouteHelper';
import { networkErrorText } from '../server/OapError';
import { reconnect } from '../services/startUp/startUp';
import { chooseScreen, isOffline, startUpState } from '../services/startUp/startUpState';
import { store } from '../store/store';
import { useObservable } from '../store/useObservable';
import { DialogHost } from '../ui/dialog/DialogHost';
import { showToast } from '../ui/dialog/showToast';
import { ErrorPage } from '../ui/ErrorPage';
import styles from './App.module.css';
import { InMaintenance } from './InMaintenance';
import { PageStack } from './PageStack';
import { Welcome } from './Welcome';

const retry = async () => {
  await reconnect();
  if (isOffline(startUpState.get())) showToast(networkErrorText);
};

/** The root: what the whole application shows at this moment. */
export const App = () => {
  const state = useObservable(startUpState);
  const screen = chooseScreen(state);
  const isMain = screen.name === 'main';

  // The pages begin with the main screen, and end with it when maintenance begins.
  useEffect(() => {
    if (!isMain) return;
    RouteHelper.pushWidget('MainApp');
    return pageStack.clear;
  }, [isMain]);

  return (
    <Provider store={store}>
      {isMain && <PageStack />}
      {screen.name === 'progress' && <Welcome {...screen} />}
      {screen.name === 'maintenance' && <InMaintenance {...state.maintenance} />}
      {/* Lies over the open pages, which are there again with the connection. */}
      {isOffline(state) && (
        <div className={styles.offline}>
          <ErrorPage text="网络链接请求超时..." buttonText="重新连接" callBack={retry} />
        </div>
      )}
      <DialogHost />
    </Provider>
  );
};
