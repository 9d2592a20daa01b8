// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from 'vitest';
import { RuntimeData } from '../device/RuntimeData';
import { goBack } from '../navigation/layers';
import { pageStack } from '../navigation/pageStack';
import { RouteHelper } from '../navigation/RouteHelper';
import { OauthApi } from '../server/apis/OauthApi';
import { HttpUtil } from '../server/HttpUtil';
import { logIn } from '../services/account/logIn';
import { eventBus } from '../store/eventBus';
import { EventData } from '../store/events/EventData';
import { HttpErrorEvent } from '../store/events/NoteEvents';
import { store } from '../store/store';
import { getOverlays } from '../ui/dialog/overlays';
import { followSessionExpiry } from './followSessionExpiry';

const invoke = vi.fn(async (_channel: string, _method: string, _argument: unknown) => undefined);
const countAlerts = () =>
  invoke.mock.calls.filter(([, method]) => method === 'showGlobalAlert').length;
const listDialogs = () => getOverlays().dialogs.filter(({ isLeaving }) => !isLeaving);
const names = () => pageStack.getPages().map(({ name }) => name);
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const enter = () => logIn({ id: '7', sid: 'S1', loginTime: 0 });
const expire = async () => {
  for (const code of ['expire_session', 'invalid_session', 'other'])
    eventBus.post(new HttpErrorEvent(code, ''));
  await settle();
};

followSessionExpiry();
beforeEach(() => {
  vi.unstubAllGlobals();
  invoke.mockClear();
  RouteHelper.pushWidget('MainApp');
  RouteHelper.pushWidget('OpenIndex');
});

it('logs out, and shows the alert of the host once for each login', async () => {
  vi.stubGlobal('hostShell', { invoke });
  for (const alerts of [1, 2]) {
    enter();
    await expire();
    expect(store.getState().isLogin).toBe(false);
    await expire();
    expect(countAlerts()).toBe(alerts);
  }
  eventBus.post(new EventData('globalAlertCallbackEvent', { callback: 'other' }));
  await settle();
  expect(names()).toEqual(['MainApp', 'OpenIndex']);
  eventBus.post(new EventData('globalAlertCallbackEvent', { callback: 'expireSessionCallback' }));
  await settle();
  expect(names()).toEqual(['MainApp']);
});

it("shows no alert over the login page if the start couldn't restore the session", async () => {
  RouteHelper.pushWidget('Login');
  RuntimeData.set('sessionId', 'S1');
  await expire();
  expect(RuntimeData.get('sessionId')).toBeUndefined();
  expect(listDialogs()).toEqual([]);
});

it('returns home however its alert is closed, but not during maintenance', async () => {
  enter();
  await expire();
  expect(listDialogs()).toHaveLength(1);
  goBack();
  expect(names()).toEqual(['MainApp']);
  await expire();
  pageStack.clear();
  expect(names()).toEqual([]);
});

it('logs out during maintenance too, without an alert, so that the end of it can be requested', async () => {
  enter();
  pageStack.clear();
  await expire();
  expect([store.getState().isLogin, RuntimeData.get('sessionId')]).toEqual([false, undefined]);
  expect(listDialogs()).toEqual([]);
});

it('shows no alert while a new login is waiting for its answer', async () => {
  vi.spyOn(HttpUtil, 'call').mockReturnValue(new Promise(() => {}));
  enter();
  OauthApi.login({ userName: 'linxia', loginPassword: 'Play2027', captcha: '' });
  await expire();
  expect(store.getState().isLogin).toBe(false);
  expect(listDialogs()).toEqual([]);
});
