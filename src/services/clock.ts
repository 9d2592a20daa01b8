import { watchDeviceClock } from '../device/serverClock';
import { RefreshLocalTimeAction } from '../store/slices/localTime';
import { store } from '../store/store';

/** The one tick of the client, from which all count-downs are drawn. */
export const startClock = () => {
  setInterval(() => {
    watchDeviceClock();
    store.dispatch(RefreshLocalTimeAction(Date.now()));
  }, 1000);
};
