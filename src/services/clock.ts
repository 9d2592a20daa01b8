import { watchDeviceClock } from '../device/serverClock';
import { NoticeWsManager } from '../server/sockets/socketManagers';
import { RefreshLocalTimeAction } from '../store/slices/localTime';
import { store } from '../store/store';

/** Starts the client's only tick, which updates the store's time and all count-downs. */
export const startClock = () => {
  setInterval(() => {
    // Requests the server's time.
    if (watchDeviceClock()) NoticeWsManager.instance?.beat();
    store.dispatch(RefreshLocalTimeAction(Date.now()));
  }, 1000);
};
