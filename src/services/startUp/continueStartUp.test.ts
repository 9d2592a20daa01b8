import { expect, it, vi } from 'vitest';
import { OapError } from '../../server/OapError';
import { continueStartUp } from './startUp';
import type { StartUpLoad } from './startUpLoads';
import { changeStartUp, isOffline, startUpState } from './startUpState';

const broken = new Set(['_initToken', '_initAuthInfo', '_getIndexSliders']);
const asked: string[] = [];
const answer =
  (mark: string): StartUpLoad['run'] =>
  async () => {
    asked.push(mark);
    return broken.has(mark)
      ? { status: 'failed', error: new OapError('refused', '') }
      : { status: 'loaded', value: undefined };
  };

vi.mock('./startUpLoads', () => ({
  clientToken: { reload: async () => ({ status: 'loaded' }) },
  get startUpLoads() {
    return [
      { mark: '_initToken', run: answer('_initToken'), isEssential: true },
      { mark: '_initAuthInfo', run: answer('_initAuthInfo') },
      { mark: '_getIndexSliders', run: answer('_getIndexSliders') },
      { mark: '_getChatConfig', run: answer('_getChatConfig') },
    ];
  },
}));
vi.mock('./discovery', () => ({ discoverServers: () => ['http://server'] }));
vi.stubGlobal(
  'WebSocket',
  class {
    close() {}
  },
);
vi.useFakeTimers();

const isDone = (mark: '_initAuthInfo' | '_getIndexSliders') => startUpState.get().done.has(mark);
const run = async (connectivityAtTheEnd: 'wifi' | 'none') => {
  asked.length = 0;
  changeStartUp({ connectivity: 'wifi' });
  continueStartUp();
  changeStartUp({ connectivity: connectivityAtTheEnd });
  await vi.advanceTimersByTimeAsync(20_000);
};

it('skips a failed load only when no other problem delays the start', async () => {
  await run('wifi');
  expect(isOffline(startUpState.get())).toBe(true);
  expect(isDone('_initAuthInfo')).toBe(false);

  broken.delete('_initToken');
  await run('none');
  expect(isDone('_initAuthInfo')).toBe(false);

  broken.delete('_initAuthInfo');
  await run('wifi');
  expect(new Set(asked)).toEqual(new Set(['_initAuthInfo', '_getIndexSliders']));
  expect(isDone('_getIndexSliders')).toBe(true);
  expect(isOffline(startUpState.get())).toBe(false);
});
