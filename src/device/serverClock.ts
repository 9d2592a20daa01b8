import { DateUtil } from '../domain/time/DateUtil';
import { RuntimeData } from './RuntimeData';

/** The two clocks of the device: the user can set the first, but not the second. */
const readClocks = () => ({ device: Date.now(), steady: performance.now() });
let lastLook = readClocks();

/**
 * Server time in epoch milliseconds, now or at a time of the device's clock. Everything with a date from the server is
 * compared with it.
 */
export const serverNow = (localTime = Date.now()) => localTime + RuntimeData.localTimeDifference;

/** The beginning of the day by the server's clock, in the device's time zone, in epoch milliseconds. */
export const findToday = (localTime: number) =>
  DateUtil.getBeginDayOfToday(new Date(serverNow(localTime))).getTime();

let markKnown = () => {};
/** Resolves once the server has sent its time. Until then, `serverNow` is the device's time. */
export const serverTimeIsKnown = new Promise<void>((resolve) => {
  markKnown = resolve;
});

/**
 * Sets the clock by a time that the server has sent. That can be up to `age` milliseconds old: the duration of the
 * request.
 */
export const setServerClock = (serverTime: number, age = 0) => {
  if (!Number.isFinite(serverTime)) return;
  markKnown();
  // A slow answer would put back a clock that is right.
  if (serverNow() >= serverTime && serverNow() <= serverTime + age) return;
  lastLook = readClocks();
  RuntimeData.localTimeDifference = serverTime - lastLook.device;
};

/**
 * Compensates for a device's clock that was put back since the last look. Without that, draws would seem closed until
 * the server sends its time. Returns whether the clock was put forward or the phone has slept: the steady clock stops in
 * the sleep of some phones, so only the server can tell.
 */
export const watchDeviceClock = () => {
  const look = readClocks();
  const setBack = look.steady - lastLook.steady - (look.device - lastLook.device);
  if (setBack > 1000) RuntimeData.localTimeDifference += setBack;
  lastLook = look;
  return setBack < -1000;
};
