import { RuntimeData } from './RuntimeData';

/** Server time now in epoch milliseconds: everything that the server dates is compared with this. */
export const serverNow = () => Date.now() + RuntimeData.localTimeDifference;

/** Sets the clock by a time that the server has just told. */
export const setServerClock = (serverTime: number) => {
  if (Number.isFinite(serverTime)) RuntimeData.localTimeDifference = serverTime - Date.now();
};
