import { beforeEach, expect, it, vi } from 'vitest';
import { limitTime, wait } from '../../device/timing';

const lose = async () => {
  throw new TypeError('Failed to fetch');
};

/** The answer of each server to a request. A number is a bad status. */
const servers: Record<string, (method: string) => Promise<unknown>> = {
  refuses: lose,
  gateway: async () => 502,
  slow: () => wait(3000).then(lose),
  silent: () => limitTime(new Promise(() => {}), 10_000),
  half: async (method) => (method === 'lotteries' ? 404 : 'answer'),
  server: async () => 'answer',
};

const asked = new Set<string>();
const sockets: string[] = [];

beforeEach(() => {
  asked.clear();
  sockets.length = 0;
  vi.useFakeTimers();
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor(url: string) {
        sockets.push(url);
      }
      close() {}
    },
  );
  return () => vi.useRealTimers();
});

/** Starts a fresh client that finds these servers. */
const start = async (names: readonly string[]) => {
  vi.resetModules();
  const { RuntimeData } = await import('../../device/RuntimeData');
  const { OapError } = await import('../../server/OapError');
  const { shareLoad } = await import('../../store/shareLoad');
  const load = (method: string) =>
    shareLoad(
      async () => {
        const { host } = new URL(RuntimeData.apiServer);
        asked.add(host);
        const answer = await servers[host]?.(method);
        if (typeof answer === 'number') throw new OapError('network_error', `status ${answer}`);
        return answer;
      },
      { isPublic: true },
    );
  const clientToken = load('token');
  vi.doMock('./discovery', () => ({
    discoverServers: () => names.map((name) => `http://${name}`),
  }));
  vi.doMock('./startUpLoads', () => ({
    clientToken,
    startUpLoads: [
      { mark: '_initToken', run: clientToken.load, isEssential: true },
      { mark: '_getLotteryIndex', run: load('lotteries').reload, isEssential: true },
      {
        mark: '_getIndexSliders',
        run: shareLoad(() => new Promise(() => {}), { isPublic: true }).reload,
      },
    ],
  }));
  const { continueStartUp } = await import('./startUp');
  const { startUpState } = await import('./startUpState');
  continueStartUp();
  return () => ({ server: RuntimeData.apiServer, ...startUpState.get() });
};

it.each([
  [['refuses', 'slow', 'server']],
  [['gateway', 'slow', 'server']],
  [['silent', 'gateway', 'server']],
  [['half', 'server']],
  [['half', 'gateway', 'server']],
])('starts by itself on the first server of %j that works', async (names) => {
  const look = await start(names);
  await vi.advanceTimersByTimeAsync(120_000);
  const { server, done, hasFailed } = look();
  expect(server).toBe('http://server');
  expect(done).toContain('_getLotteryIndex');
  expect(hasFailed).toBe(false);
});

it('waits once for a minor load, however many servers it tries, and leaves the rest alone', async () => {
  const look = await start(['refuses', 'silent', 'server', 'unneeded']);
  await vi.advanceTimersByTimeAsync(9000);
  expect(look().done).not.toContain('_getIndexSliders');
  await vi.advanceTimersByTimeAsync(6000);
  expect([...look().done].sort()).toEqual(
    ['_getIndexSliders', '_getLotteryIndex', '_initAppState', '_initToken', 'getHostServer'].sort(),
  );
  expect([...asked]).toEqual(['refuses', 'silent', 'server']);
});

it('moves the chat of a restored login to the next server', async () => {
  const look = await start(['half', 'server']);
  const { provideChannels } = await import('../withChannels');
  provideChannels(await import('../openChannels'));
  const { openChat } = await import('../chat/openChat');
  const { AuthInfo } = await import('../../domain/account/AuthInfo');
  openChat({ ...AuthInfo.loggedOut(0), sid: 'S1' });
  expect(sockets.at(-1)).toMatch('ws://half/ws/chat/');
  await vi.advanceTimersByTimeAsync(120_000);
  expect(look().server).toBe('http://server');
  expect(sockets.findLast((url) => url.includes('/chat/'))).toMatch('ws://server/');
});
