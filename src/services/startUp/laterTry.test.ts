import { expect, it, vi } from 'vitest';
import { SystemMaintenanceSettings } from '../../domain/settings/SystemMaintenanceSettings';
import { continueStartUp, followMaintenance } from './startUp';
import { changeStartUp, isOffline, startUpState } from './startUpState';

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

it('keeps the retry button until a later try succeeds, half a minute after a short failure', async () => {
  vi.useFakeTimers();
  followMaintenance();
  continueStartUp();
  await vi.advanceTimersByTimeAsync(8000);
  expect(isOffline(startUpState.get())).toBe(true);
  // The notice channel has opened, and the server has answered that there is still no maintenance.
  changeStartUp({ maintenance: { ...SystemMaintenanceSettings.initial } });
  expect(isOffline(startUpState.get())).toBe(true);
  isDown = false;
  await vi.advanceTimersByTimeAsync(22_000);
  expect(isOffline(startUpState.get())).toBe(false);
  vi.useRealTimers();
});
