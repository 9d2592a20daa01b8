/*
 * Tests the sandbox server from outside, through real requests and sockets: which calls it
 * rejects, how a second login ends the first session, and how ordered faults disturb calls. All
 * tests share one server, whose state is reset before each of them. Faults are ordered through the
 * control call and then met by the next matching request.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { WebSocket } from 'ws';
import { message2ClientCmds } from '../src/server/sockets/commands';
import { decodeFrame } from '../src/server/sockets/frame';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);
beforeEach(() => server.control({ reset: true }));

/**
 * Built once and reused; the cases below copy it before they change a field.
 */
const standard = server.standard('get.token');

describe('a call', () => {
  // Each case departs from a valid request in one respect, so the answer's code shows which check
  // rejected it.
  it.each([
    ['a wrong signature', { ...standard, sign: '0'.repeat(40) }, 'invalid_sign'],
    ['an unknown app', { ...standard, appKey: '100000000009' }, 'invalid_app_key'],
    ["another app's platform", { ...standard, fromSource: 'IOS' }, 'invalid_parameter'],
    ['an unknown method', server.standard('get.tokens'), 'unknown_method'],
    ['another version', server.standard('get.token', '2.0'), 'invalid_version'],
    ['a missing parameter', { ...server.standard('get.adv') }, 'invalid_parameter'],
    ['a needless parameter', { ...standard, code: '1' }, 'invalid_parameter'],
    ['a session that never was', { ...standard, sessionId: 'x' }, 'invalid_session'],
    ['a member method without a session', server.standard('get.balance'), 'invalid_session'],
  ])('is rejected for %s', async (_, texts, code) => {
    expect((await server.readAnswer(await server.send(texts))).code).toBe(code);
  });

  it('that is not encrypted is answered in plain text', async () => {
    const body = 'requestBody=a+b/c==';
    const response = await fetch(`${server.url}/api`, { method: 'POST', body });
    expect(response.status).toBe(400);
  });
});

// Both the socket and the API must notice the end of the session.
it('ends the first session, with its chat channel, at the second login', async () => {
  const first = await server.logIn();
  const socket = new WebSocket(`${server.url}/ws/chat/android/${first.sessionId}`);
  const heard: (string | undefined)[] = [];
  socket.on('message', (data: Buffer) =>
    heard.push(message2ClientCmds[decodeFrame(new Uint8Array(data)).cmd]),
  );
  // Waits for a first command, so that the channel is surely open before the second login.
  await expect.poll(() => heard).toContain('updateNeedHandleApplyCount');

  const second = await server.logIn();
  await expect.poll(() => socket.readyState).toBe(WebSocket.CLOSED);
  // The notice must come last, just before the socket closes.
  expect(heard.at(-1)).toBe('sessionExpire');
  // A session that has ended gets another code than one that never was, which gives
  // invalid_session.
  expect((await first.call('get.balance')).code).toBe('expire_session');
  expect((await second.call('get.balance')).body).toEqual({ cent: 10_000_000, amount: '10000.00' });
});

describe('a fault', () => {
  // Limited to one call, so that the fault is used up when the next one is ordered.
  const order = (fault: string, more = {}) =>
    server.control({ method: 'get.token', fault, times: 1, ...more });

  it('rejects, breaks, garbles or delays only the next call', async () => {
    await order('refuse', { code: 'busy', message: '忙' });
    expect(await server.call('get.token')).toMatchObject({ code: 'busy', message: '忙' });
    await order('status', { status: 503 });
    expect((await server.send(standard)).status).toBe(503);
    await order('garbage');
    await expect(server.call('get.token')).rejects.toThrow();
    await order('delay', { seconds: 0.2 });
    const start = performance.now();
    expect((await server.call('get.token')).code).toBe('success');
    // A little less than the 200 ms ordered, to allow for imprecise timers.
    expect(performance.now() - start).toBeGreaterThan(190);
    // Shows that the delay ended with the call before.
    expect((await server.call('get.token')).code).toBe('success');
  });

  it('holds one call and lets others pass', async () => {
    await order('hang');
    // The server never answers this call, so the client's own timeout has to end it.
    const hanging = server.send(standard, AbortSignal.timeout(200));
    // Expected at once, because on a busy machine the time can be up before the other call is answered.
    const ending = expect(hanging).rejects.toThrow('timeout');
    expect((await server.call('get.token')).code).toBe('success');
    await ending;
  });

  it('can affect discovery', async () => {
    // The two discovery paths are separate: the fault hits the first, while the second still gives
    // the address.
    await server.control({ method: 'discovery', fault: 'status', status: 500 });
    expect((await fetch(`${server.url}/discovery`)).status).toBe(500);
    expect(await (await fetch(`${server.url}/discovery1`)).json()).toEqual({
      address: `${server.url}/api`,
    });
  });
});
