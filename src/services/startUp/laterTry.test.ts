import { expect, it, vi } from 'vitest';
import { continueStartUp } from './startUp';
import { isOffline, startUpState } from './startUpState';

let isDown = true;
const run = async () =>
  isDown ? { status: 'failed', error: new Error('down') } : { status: 'loaded', value: undefined };

vi.mock('./startUpLoads', () => ({
  clientToken: { reload: async () => ({ status: 'loaded' }) },
  get startUpLoads() {
    return [{ mark: '_getLotteryIndex', run, isEssential: true }];
  },
}));
vi.mock('./discovery', () => ({ discoverServers: () => ['http://server'] }));
vi.mock('../../server/sockets/socketManagers', () => ({
  NoticeWsManager: { init: () => ({ connect: () => {} }) },
}));

it('starts without the retry button, half a minute after a short failure', async () => {
  vi.useFakeTimers();
  continueStartUp();
  await vi.advanceTimersByTimeAsync(8000);
  expect(isOffline(startUpState.get())).toBe(true);
  isDown = false;
  await vi.advanceTimersByTimeAsync(22_000);
  expect(isOffline(startUpState.get())).toBe(false);
  vi.useRealTimers();
});
