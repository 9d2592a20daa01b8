import { expect, it, vi } from 'vitest';
import { RuntimeData } from '../../device/RuntimeData';
import { NoticeWsManager } from '../../server/sockets/socketManagers';
import { shareLoad } from '../../store/shareLoad';
import { continueStartUp } from './startUp';
import { startUpState } from './startUpState';

const asked: string[] = [];
const ask = async () => {
  asked.push(RuntimeData.apiServer);
  if (RuntimeData.apiServer === 'http://moved') throw new TypeError('Failed to fetch');
  if (RuntimeData.apiServer === 'http://silent') return new Promise<string>(() => {});
  return 'token';
};
const token = shareLoad(ask, { isPublic: true });
const banners = shareLoad(() => new Promise<never>(() => {}), { isPublic: true });

vi.mock('./startUpLoads', () => ({
  get clientToken() {
    return token;
  },
  get startUpLoads() {
    return [
      { mark: '_initToken', run: token.reload, isEssential: true },
      { mark: '_getIndexSliders', run: banners.reload },
    ];
  },
}));
vi.mock('./discovery', () => ({
  discoverServers: () => ['http://moved', 'http://silent', 'http://server', 'http://unneeded'],
}));

it('goes to the next address when nobody answers, and waits for a minor load only once', async () => {
  vi.useFakeTimers();
  const connect = vi.fn();
  vi.spyOn(NoticeWsManager, 'init').mockReturnValue({ connect } as never);
  continueStartUp();
  await vi.advanceTimersByTimeAsync(9000);
  expect(startUpState.get().done).not.toContain('_getIndexSliders');
  await vi.advanceTimersByTimeAsync(6000);
  expect(RuntimeData.apiServer).toBe('http://server');
  expect(new Set(asked)).toEqual(new Set(['http://moved', 'http://silent', 'http://server']));
  expect([...startUpState.get().done].sort()).toEqual(
    ['_getIndexSliders', '_initAppState', '_initToken', 'getHostServer'].sort(),
  );
  vi.useRealTimers();
});
