import { watchDeviceClock } from '../device/serverClock';
import { RefreshLocalTimeAction } from '../store/slices/localTime';
import { store } from '../store/store';

/** Starts the client's only tick, which updates the store's time and all count-downs. */
export const startClock = () => {
  setInterval(() => {
    watchDeviceClock();
    store.dispatch(RefreshLocalTimeAction(Date.now()));
  }, 1000);
};
