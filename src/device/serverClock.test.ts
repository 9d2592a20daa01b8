import { expect, it, vi } from 'vitest';
import { serverNow, setServerClock, watchDeviceClock } from './serverClock';

it('goes on when the clock of the device is set back', () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  watchDeviceClock();
  setServerClock(1_800_000_005_000);
  vi.advanceTimersByTime(1000);
  vi.setSystemTime(1_800_000_001_000 - 3 * 3_600_000);
  watchDeviceClock();
  expect(serverNow()).toBe(1_800_000_006_000);
  vi.advanceTimersByTime(1000);
  watchDeviceClock();
  expect(serverNow()).toBe(1_800_000_007_000);
  vi.useRealTimers();
});
