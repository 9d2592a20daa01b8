import { expect, it, vi } from 'vitest';
import { serverNow, setServerClock, watchDeviceClock } from './serverClock';

it('continues when the clock of the device is put back', () => {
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

it('corrects a device clock that was put back only once, even if the server sends its time first', () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  watchDeviceClock();
  vi.setSystemTime(1_800_000_000_000 - 600_000);
  setServerClock(1_800_000_000_000);
  vi.advanceTimersByTime(500);
  watchDeviceClock();
  expect(serverNow()).toBe(1_800_000_000_500);
  vi.useRealTimers();
});

it('notices that the device has slept or that its clock was put forward', () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  watchDeviceClock();
  vi.advanceTimersByTime(60_000);
  expect(watchDeviceClock()).toBe(false);
  vi.setSystemTime(1_800_003_600_000);
  expect(watchDeviceClock()).toBe(true);
  vi.useRealTimers();
});
