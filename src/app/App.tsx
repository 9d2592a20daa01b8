import { useEffect } from 'react';
import { pageStack } from '../navigation/pageStack';
import { RouteHelper } from '../navigation/RouteHelper';
import { chooseScreen, isOffline, startUpState } from '../services/startUp/startUpState';
import { useObservable } from '../store/useObservable';
import { DialogHost } from '../ui/dialog/DialogHost';
import { InMaintenance } from './InMaintenance';
import { Offline } from './Offline';
import { PageStack } from './PageStack';
import { Welcome } from './Welcome';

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
    <>
      {isMain && <PageStack />}
      {screen.name === 'progress' && <Welcome {...screen} />}
      {screen.name === 'maintenance' && <InMaintenance {...state.maintenance} />}
      {isOffline(state) && <Offline />}
      <DialogHost />
    </>
  );
};
