import { RuntimeData } from './RuntimeData';

/**
 * Server time in epoch milliseconds, now or at a time of the device's clock: everything that the server dates is
 * compared with this.
 */
export const serverNow = (localTime = Date.now()) => localTime + RuntimeData.localTimeDifference;

/** Sets the clock by a time that the server has just told. */
export const setServerClock = (serverTime: number) => {
  if (Number.isFinite(serverTime)) RuntimeData.localTimeDifference = serverTime - Date.now();
};
