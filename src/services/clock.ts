import { findToday, watchDeviceClock } from '../device/serverClock';
import { NoticeWsManager } from '../server/sockets/socketManagers';
import { RefreshLocalTimeAction } from '../store/slices/localTime';
import { listenToState, store } from '../store/store';

/** Runs an action at each midnight by the server's clock, or later if the phone sleeps. */
export const atMidnight = (act: () => void) =>
  listenToState(({ localTime }) => findToday(localTime), act);

/** Starts the client's only tick, which updates the store's time and all count-downs. */
export const startClock = () => {
  setInterval(() => {
    // Requests the server's time.
    if (watchDeviceClock()) NoticeWsManager.instance?.beat();
    store.dispatch(RefreshLocalTimeAction(Date.now()));
  }, 1000);
};
