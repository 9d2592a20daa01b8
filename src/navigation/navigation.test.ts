// @vitest-environment jsdom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { LotteryInfo } from '../domain/lottery/LotteryInfo';
import { RefreshAuthInfoAction } from '../store/slices/authInfo';
import { store } from '../store/store';
import { goBack, listenToHistory, openLayer } from './layers';
import type { PageName } from './Pages';
import { pageStack } from './pageStack';
import { RouteHelper } from './RouteHelper';
import { RouterBuy } from './RouterBuy';
import { CHAT } from './tabs';

const names = () => pageStack.getPages().map((page) => page.name);
/** Waits for queued history steps in turns of the event loop, because their time varies. */
const settle = async () => {
  for (let turn = 0; turn < 10; turn += 1) await new Promise((resolve) => setTimeout(resolve));
};
const logIn = (code: number) =>
  store.dispatch(
    RefreshAuthInfoAction({ id: '1', sid: 's', loginTime: 0, userType: { code, descrip: '' } }),
  );
const logOut = () => store.dispatch(RefreshAuthInfoAction({ loginTime: 0, nickName: '未登录' }));

listenToHistory();
beforeEach(async () => {
  pageStack.clear();
  logOut();
  await settle();
});

describe('RouteHelper.pushWidget', () => {
  it.each([
    ['a visitor', 0, { needAuth: true }, 'Login'],
    ['a visitor', 0, { trialLimit: true }, 'Login'],
    ['a visitor', 0, {}, 'K3'],
    ['a trial account', 101, { promoterLimit: true }, 'TrialLimitErrorPage'],
    ['a trial account', 101, { trialLimit: true }, 'TrialLimitErrorPage'],
    ['a trial account', 101, { needAuth: true }, 'K3'],
    ['a shut-out member', 102, { promoterLimit: true }, 'TrialLimitErrorPage'],
    ['a shut-out member', 102, { trialLimit: true }, 'K3'],
    ['a member', 100, { promoterLimit: true, trialLimit: true }, 'K3'],
  ])('opens for %s of type %i with %j the page %s', (_, code, flags, opened) => {
    if (code) logIn(code);
    RouteHelper.pushWidget('K3', { lottery: LotteryInfo.fromJson({ id: 1033 }) }, flags);
    expect(names()).toEqual([opened]);
  });

  it('applies the access rule of the page, unless the opener passes another', () => {
    logIn(101);
    RouteHelper.pushWidget('BalanceRecordLogs');
    expect(names()).toEqual(['TrialLimitErrorPage']);
    RouteHelper.pushWidget('BalanceRecordLogs', {}, { promoterLimit: false });
    expect(names()).toEqual(['TrialLimitErrorPage', 'BalanceRecordLogs']);
  });

  it('places pages and returns their results', async () => {
    const lottery = LotteryInfo.fromJson({ id: 1033 });
    RouteHelper.pushWidget('MainApp');
    const first = RouteHelper.pushWidget('K3', { lottery });
    RouterBuy.goLottery(lottery);
    expect(names()).toEqual(['MainApp', 'K3']);
    expect(await first).toBeUndefined();
    RouterBuy.goLottery(LotteryInfo.fromJson({ id: 1999 }));
    RouteHelper.pushWidget('Login', {}, { replaceCurrent: true });
    expect(names()).toEqual(['MainApp', 'Login']);
    const result = pageStack.open('SSC' as PageName, { lottery }, 'onTop');
    pageStack.close(pageStack.getPages().at(-1)?.key ?? 0, 'won');
    expect(await result).toBe('won');
    RouteHelper.pushWidget('MainApp', { index: CHAT });
    expect(names()).toEqual(['MainApp']);
  });
});

describe('the page stack', () => {
  it('lets a listener to one change make the next one', () => {
    RouteHelper.pushWidget('MainApp');
    RouteHelper.pushWidget('About');
    const stop = pageStack.subscribe(() => {
      stop();
      RouteHelper.pushWidget('Login');
      expect(names()).toEqual(['MainApp', 'About', 'OpenIndex']);
    });
    RouteHelper.pushWidget('OpenIndex');
    expect(names()).toEqual(['MainApp', 'About', 'OpenIndex', 'Login']);
    for (const { key } of pageStack.getPages()) expect(pageStack.has(key)).toBe(true);
    goBack();
    expect(names()).toEqual(['MainApp', 'About', 'OpenIndex']);
  });

  it('closes the pages that need a login when it ends', () => {
    logIn(101);
    RouteHelper.pushWidget('MainApp');
    RouteHelper.pushWidget('BalanceMore');
    RouteHelper.pushWidget('OpenIndex');
    RouteHelper.pushWidget('YebMain');
    expect(names()).toEqual(['MainApp', 'BalanceMore', 'OpenIndex', 'TrialLimitErrorPage']);
    logIn(101);
    expect(pageStack.getPages()).toHaveLength(4);
    logOut();
    expect(names()).toEqual(['MainApp', 'OpenIndex']);
  });
});

describe('the way back', () => {
  it('closes the topmost layer, whether the browser or the page goes back', async () => {
    RouteHelper.pushWidget('MainApp');
    RouteHelper.pushWidget('Login');
    const dialog = vi.fn(() => closeDialog());
    const closeDialog = openLayer(dialog);
    await settle();
    expect(history.state).toEqual({ depth: 3 });
    history.back();
    await settle();
    expect(dialog).toHaveBeenCalledOnce();
    expect(names()).toEqual(['MainApp', 'Login']);
    goBack();
    await settle();
    expect(names()).toEqual(['MainApp']);
    expect(history.state).toEqual({ depth: 1 });
  });

  it('handles a press before the history has dropped a closed layer', async () => {
    RouteHelper.pushWidget('MainApp');
    RouteHelper.pushWidget('Login');
    const closeDialog = openLayer(() => {});
    await settle();
    closeDialog();
    // Browsers change the state and send the event together.
    history.replaceState({ depth: 2 }, '');
    dispatchEvent(new PopStateEvent('popstate'));
    await settle();
    expect(names()).toEqual(['MainApp']);
    await vi.waitFor(() => expect(history.state).toEqual({ depth: 1 }));
  });

  it('keeps the history in step when a layer stays open or is replaced', async () => {
    RouteHelper.pushWidget('MainApp');
    const close = openLayer(() => {});
    await settle();
    history.back();
    await settle();
    expect(history.state).toEqual({ depth: 2 });
    close();
    RouteHelper.pushWidget('Login');
    await settle();
    expect(history.state).toEqual({ depth: 2 });
    pageStack.close(pageStack.getPages().at(-1)?.key ?? 0);
    RouteHelper.pushWidget('Login');
    await settle();
    expect(names()).toEqual(['MainApp', 'Login']);
    expect(history.state).toEqual({ depth: 2 });
  });
});
