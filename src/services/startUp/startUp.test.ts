import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { RuntimeData } from '../../device/RuntimeData';
import { wait } from '../../device/timing';
import { OauthApi } from '../../server/apis/OauthApi';
import { HttpUtil } from '../../server/HttpUtil';
import { OapError } from '../../server/OapError';
import { shareLoad } from '../../store/shareLoad';
import { RefreshLocalTimeAction } from '../../store/slices/localTime';
import { store } from '../../store/store';
import { logIn } from '../account/logIn';
import { logOut } from '../account/logOut';
import { awaitBasePackage } from '../hostGames';
import { discoverServers } from './discovery';
import { runLoad } from './runLoad';
import { startUpLoads } from './startUpLoads';
import {
  changeStartUp,
  chooseScreen,
  type StartUpState,
  setMark,
  startUpState,
} from './startUpState';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('location', new URL('http://client/'));
  vi.stubGlobal('localStorage', { removeItem: () => {} });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const finish = async <T>(promise: Promise<T>) => {
  await vi.advanceTimersByTimeAsync(120_000);
  return promise;
};

describe('discoverServers', () => {
  const silence = new Promise<Response>(() => {});
  const found = (address: unknown, status = 200) =>
    new Response(JSON.stringify({ address }), { status });
  const server = 'https://server:8443/x';

  it.each([
    ['the first that answers', [found(server)], server, 1],
    ['the second after an error', [new TypeError('refused'), found(server)], server, 2],
    [
      'the third after a silence and a bad status',
      [silence, found('http://a', 500), found(server)],
      server,
      3,
    ],
    [
      'none that is no web address',
      [found('javascript:alert(1)'), found('server'), found(7)],
      undefined,
      3,
    ],
    [
      'none that is no JSON',
      [new Response('hello'), new Response('[]'), new Response('{}')],
      undefined,
      3,
    ],
  ])('takes %s', async (_, answers, address, asked) => {
    const ask = vi.fn(async () => {
      const answer = await answers[ask.mock.calls.length - 1];
      if (answer instanceof Response) return answer;
      throw answer;
    });
    vi.stubGlobal('fetch', ask);
    expect((await finish(discoverServers().next())).value).toBe(address);
    expect(ask).toHaveBeenCalledTimes(asked);
  });
});

describe('runLoad', () => {
  it('retries after failures and silence, and drops late answers', async () => {
    const taken: string[] = [];
    const late = new Promise<string>((resolve) => setTimeout(() => resolve('late'), 12_000));
    const ask = vi
      .fn()
      .mockReturnValueOnce(late)
      .mockRejectedValueOnce(new Error('down'))
      .mockResolvedValue('new');
    const { reload } = shareLoad<string>(ask, { takeOver: (answer) => taken.push(answer) });
    expect(await finish(runLoad(reload))).toEqual({ status: 'loaded', value: 'new' });
    expect(taken).toEqual(['new']);
    expect(ask).toHaveBeenCalledTimes(3);
  });

  it('stops after four tries', async () => {
    const error = new Error('down');
    const ask = vi.fn().mockRejectedValue(error);
    expect(await finish(runLoad(shareLoad(ask).reload))).toEqual({ status: 'failed', error });
    expect(ask).toHaveBeenCalledTimes(4);
  });

  it('continues without an expired session', async () => {
    RuntimeData.set('sessionId', 'old');
    const ask = vi.fn(async () => {
      if (RuntimeData.get('sessionId')) throw new OapError('invalid_session', '');
    });
    expect(await runLoad(shareLoad(ask).reload)).toMatchObject({ status: 'loaded' });
    expect(ask).toHaveBeenCalledTimes(2);
  });

  it('ends the whole login if its session expires during the start', async () => {
    logIn({ id: '7', sid: 'S1', loginTime: 0 });
    const ask = vi.fn().mockRejectedValueOnce(new OapError('invalid_session', ''));
    await runLoad(shareLoad(ask, { isPublic: true }).reload);
    expect(store.getState().isLogin).toBe(false);
  });
});

describe('chooseScreen', () => {
  const initial = startUpState.get();
  const withMarks = (count: number, change: Partial<StartUpState> = {}) =>
    chooseScreen({ ...initial, done: new Set(Array(count).keys()) as never, ...change });
  const open = {
    openSystemMaintenanceSettings: true,
    startMaintenanceTime: '',
    endMaintenanceTime: '',
  };

  it.each([
    [withMarks(1), { name: 'progress', fraction: 1 / 16 }],
    [withMarks(15, { basePercent: 100 }), { name: 'progress', fraction: 15 / 16 }],
    [withMarks(16, { basePercent: 37 }), { name: 'progress', fraction: 0.37 }],
    [withMarks(16, { basePercent: 100 }), { name: 'main' }],
    [withMarks(16, { basePercent: 37, hasOpened: true }), { name: 'main' }],
    [withMarks(16), { name: 'main' }],
    [withMarks(3, { maintenance: open }), { name: 'maintenance' }],
  ])('is %j', (screen, expected) => {
    expect(screen).toMatchObject(expected);
  });
});

describe('the stored login', () => {
  const restore = startUpLoads.find(({ mark }) => mark === '_initAuthInfo');
  const member = (sid: string) => ({ id: '7', sid, loginTime: 0 });
  const readSession = () => [store.getState().authInfo?.sid, RuntimeData.get('sessionId')];

  beforeEach(() => {
    logOut();
    RuntimeData.set('sessionId', 'S1');
  });

  it('is back when its load is done', async () => {
    vi.spyOn(OauthApi, 'getAuth').mockResolvedValue(member('S1'));
    await restore?.run();
    expect(readSession()).toEqual(['S1', 'S1']);
  });

  it('is back only later if the answer arrives during a login by hand, which then fails', async () => {
    vi.spyOn(OauthApi, 'getAuth').mockResolvedValue(member('S1'));
    vi.spyOn(HttpUtil, 'call').mockReturnValueOnce(
      wait(1000).then(() => Promise.reject(new Error('down'))),
    );
    const login = OauthApi.login({ userName: '', loginPassword: '', captcha: '' });
    expect(await restore?.run()).toMatchObject({ status: 'failed' });
    await Promise.all([expect(login).rejects.toThrow(), vi.advanceTimersByTimeAsync(1000)]);
    await restore?.run();
    expect(readSession()).toEqual(['S1', 'S1']);
  });

  it.each([
    ['another login', () => logIn(member('S2')), 'S2'],
    ['a logout, as in another tab', logOut, undefined],
    ['another login and its logout', () => [logIn(member('S2')), logOut()], undefined],
  ])('stays away when the server answers after %s', async (_, change, sid) => {
    const answer = wait(1000).then(() => member('S1'));
    vi.spyOn(OauthApi, 'getAuth').mockReturnValue(answer);
    restore?.run();
    change();
    await finish(answer);
    expect(readSession()).toEqual([sid, sid]);
  });
});

it('marks the lotteries of the new day on the home page at midnight', async () => {
  const noon = new Date(2027, 0, 2, 12).getTime();
  const offer = { lotteryId: 1033, showIndex: true, isOpenToday: true, sort: 1 };
  vi.spyOn(HttpUtil, 'call').mockResolvedValue([offer]);
  store.dispatch(RefreshLocalTimeAction(noon));
  setMark('_getLotteryIndex');
  store.dispatch(RefreshLocalTimeAction(noon + 12 * 3_600_000));
  await vi.advanceTimersByTimeAsync(0);
  const [lottery] = store.getState().homeState.listHomeLotteryInfo;
  expect(lottery).toMatchObject({ id: 1033, isOpenToday: true });
});

describe('the card games', () => {
  const check = startUpLoads.find(({ mark }) => mark === '_checkChessGameUpdateStatus');
  const told = vi.fn();
  beforeEach(() => changeStartUp({ basePercent: undefined }));

  it.each([
    [undefined, undefined, 0],
    [[], undefined, 0],
    ['garbage', undefined, 0],
    [[{ gameId: 3, needUpdate: true }], undefined, 0],
    [[{ gameId: 0, needUpdate: false }], undefined, 0],
    [[{ gameId: 0, needUpdate: true }], 0, 1],
  ])('delay the start only for their base package: %j', async (status, percent, updates) => {
    told.mockClear();
    vi.stubGlobal('hostShell', {
      invoke: async (_: string, method: string) =>
        method === 'checkEgretStatus' ? status : told(method),
    });
    expect(check && (await runLoad(check.run))).toMatchObject({ status: 'loaded' });
    expect(startUpState.get().basePercent).toBe(percent);
    expect(told).toHaveBeenCalledTimes(updates);
  });

  it.each([
    ["can't begin", () => Promise.reject(new Error('no space')), () => 0, 1],
    ['stands still', async () => {}, () => 37, 40],
    ['starts again and again', async () => {}, (second: number) => second % 20, 60],
  ])(
    "don't delay the start for ever if their download %s",
    async (_, download, report, seconds) => {
      vi.stubGlobal('hostShell', {
        invoke: async (_: string, method: string) =>
          method === 'checkEgretStatus' ? [{ gameId: 0, needUpdate: true }] : download(),
      });
      await check?.run();
      expect(startUpState.get().basePercent).toBe(0);
      for (let second = 0; second < seconds; second += 1) {
        awaitBasePackage(report(second));
        await vi.advanceTimersByTimeAsync(1000);
      }
      expect(startUpState.get().basePercent).toBe(100);
    },
  );
});
