import { useSyncExternalStore } from 'react';
import { store } from '../store/store';
import { useIsSeen } from './page/Kept';

const rest = () => () => {};
const readTime = () => store.getState().localTime;

/**
 * The device's clock in milliseconds, updated every second while the component is visible. `serverNow` converts it to
 * server time.
 */
export const useLocalTime = (): number =>
  useSyncExternalStore(useIsSeen() ? store.subscribe : rest, readTime);
