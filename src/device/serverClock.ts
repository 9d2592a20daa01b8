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

let lastLook = { device: Date.now(), steady: performance.now() };

/**
 * Makes up for a device's clock that has been set back meanwhile: without the notice channel, draws would seem closed
 * for as long. The clock that nobody sets stands still while some phones sleep, so it can't tell of the other way.
 */
export const watchDeviceClock = () => {
  const look = { device: Date.now(), steady: performance.now() };
  const setBack = look.steady - lastLook.steady - (look.device - lastLook.device);
  if (setBack > 1000) RuntimeData.localTimeDifference += setBack;
  lastLook = look;
};
