import { useSyncExternalStore } from 'react';
import { store } from '../store/store';
import { useIsSeen } from './page/Kept';

const rest = () => () => {};
const readTime = () => store.getState().localTime;

/** The device's clock, told anew each second while the component can be seen. */
export const useLocalTime = (): number =>
  useSyncExternalStore(useIsSeen() ? store.subscribe : rest, readTime);
