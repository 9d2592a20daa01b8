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

it('starts without the retry button once the server has come back', async () => {
  vi.useFakeTimers();
  continueStartUp();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(isOffline(startUpState.get())).toBe(true);
  isDown = false;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(isOffline(startUpState.get())).toBe(false);
  vi.useRealTimers();
});
