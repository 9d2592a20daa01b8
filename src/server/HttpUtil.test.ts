/*
 * Runs `HttpUtil` with its real cipher and signature against a stubbed `fetch`. A test first sets
 * the server's answer, then makes calls and checks the result, the decrypted request in `sent` or
 * the codes collected in `events`. Both are shared by all tests: `events` is emptied before each
 * one, while `sent` holds the latest request.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { RuntimeData } from '../device/RuntimeData';
import { getSettings } from '../device/settings';
import { readText, required } from '../domain/json/read';
import { eventBus } from '../store/eventBus';
import { HttpErrorEvent } from '../store/events/NoteEvents';
import { decryptText, encryptText } from './cipher';
import { HttpUtil, isMovingMoney } from './HttpUtil';
import { errorMessage } from './OapError';
import { signParameters } from './signature';

/**
 * The same settings that `HttpUtil` reads, so the stub can open its requests and write answers
 * that it can open.
 */
const { cipherKey, appSecret } = getSettings();
const events: string[] = [];
let sent: Record<string, string> = {};

/** Answers the next calls with this body. */
const answer = (text: string, status = 200) =>
  vi.stubGlobal('fetch', async (_: string, { body }: { body: URLSearchParams }) => {
    sent = JSON.parse(
      decryptText(new URLSearchParams(String(body)).get('requestBody') ?? '', cipherKey),
    );
    // Creates a new response for each call, because a body can be read only once.
    return new Response(text, { status });
  });
/**
 * Wraps the body in the encrypted envelope that `readAnswer` expects. `JSON.stringify` drops an
 * undefined body, which leaves an answer with a header only.
 */
const answerBody = (body: unknown, code = 'SUCCESS', message = '') =>
  answer(encryptText(JSON.stringify({ header: { code, message }, body }), cipherKey));
/**
 * Gives posted events time to arrive. Without it, a check that there are none could pass too
 * early.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

eventBus.listen(HttpErrorEvent, (event) => events.push(event.code));

beforeEach(() => {
  events.length = 0;
  vi.stubGlobal('localStorage', { removeItem: () => {} });
});
afterEach(() => {
  // `settle` needs the real clock, so fake timers mustn't outlast their test.
  vi.useRealTimers();
  RuntimeData.remove('sessionId');
  vi.unstubAllGlobals();
});

describe('HttpUtil.fetch', () => {
  it('signs exactly the parameters that it sends', async () => {
    answerBody('T1');
    RuntimeData.set('sessionId', 'S1');
    // The caller's `method` and `sessionId` must lose against the real ones, and null must become
    // an empty text.
    await HttpUtil.fetch('get.x', '2.0', {
      b: 0.1,
      method: 'mine',
      sessionId: 'old',
      gone: null,
      f: true,
    });
    const { sign = '', ...params } = sent;
    // Overwriting a key keeps its place, so `method` and `sessionId` stay second and third, and
    // `appKey` is the first one added.
    expect(Object.keys(sent).slice(0, 6)).toEqual([
      'b',
      'method',
      'sessionId',
      'gone',
      'f',
      'appKey',
    ]);
    expect(params).toMatchObject({
      b: '0.1',
      method: 'get.x',
      sessionId: 'S1',
      gone: '',
      f: 'true',
    });
    expect(sign).toBe(signParameters(params, appSecret).toUpperCase());
  });

  it('can send the id of a session that has ended here', async () => {
    answerBody('x');
    RuntimeData.set('sessionId', 'S2');
    await HttpUtil.fetch('get.x', '1.0', {}, { sessionId: 'S1' });
    expect(sent.sessionId).toBe('S1');
  });

  it('reports whether money is moving', async () => {
    answerBody('x');
    const pay = () => HttpUtil.fetch('pay', '1.0', {}, { movesMoney: true });
    // Both calls are counted before they first wait, so the flag is already true on the next line.
    const payments = [pay(), pay()];
    expect(isMovingMoney.get()).toBe(true);
    answerBody(null, 'refused');
    payments.push(pay());
    // The third call rejects, which `allSettled` tolerates. The flag falls only when the count is
    // back at 0, so a refused call must be counted down too.
    await Promise.allSettled(payments);
    expect(isMovingMoney.get()).toBe(false);
  });

  // Only a text that holds a JSON object is parsed. Arrays, plain values and broken JSON stay
  // texts, and a missing body becomes null. The long id exceeds 2^53, so it must come back as a
  // text to keep its digits.
  it.each([
    ['[1]', false, '[1]'],
    ['true', false, 'true'],
    ['{"id":9223372036854775807}', false, { id: '9223372036854775807' }],
    ['{"id":1}', true, '{"id":1}'],
    ['{broken', false, '{broken'],
    [undefined, false, null],
  ])('returns the body %j, text mode %j', async (body, isReturnStringOnly, result) => {
    answerBody(body);
    expect(await HttpUtil.fetch('get.x', '1.0', {}, { isReturnStringOnly })).toEqual(result);
  });

  it('throws one error and posts one event for a refusal and for a bad status', async () => {
    answerBody(null, 'error_x', '不行');
    await expect(HttpUtil.fetch('get.x', '1.0')).rejects.toMatchObject({
      code: 'error_x',
      message: '不行',
    });
    answer('', 500);
    await expect(HttpUtil.fetch('get.x', '1.0')).rejects.toMatchObject({ code: 'network_error' });
    await settle();
    expect(events).toEqual(['error_x', 'network_error']);
  });

  it('throws other errors without an event', async () => {
    answer('no cipher text');
    await expect(HttpUtil.fetch('get.x', '1.0')).rejects.toThrow();
    answerBody({ n: 1 });
    // The answer itself is fine here, but `n` is a number where `read` requires a text.
    const error = await HttpUtil.call('get.x', '1.0', {}, (body) =>
      required(readText, body as never, 'n'),
    ).catch((reason) => reason);
    // The error names the field for the log, while the user gets only the general text.
    expect(error.message).toBe('n: expected a text');
    expect(errorMessage(error)).toBe('网络异常，请稍后再试');
    await settle();
    expect(events).toEqual([]);
  });

  // Three ways to refuse a build: an answer that can't be decrypted, status 400, and a code about
  // the signature.
  it.each([
    ['CIPHER_KEY', () => answer(encryptText('{}', 'f'.repeat(32)))],
    ['CIPHER_KEY', () => answer('requestBody: unreadable', 400)],
    ['APP_SECRET', () => answerBody(null, 'invalid_sign', '签名错误')],
  ])(
    'names the setting %s on the console when the server does not accept it',
    async (name, refuse) => {
      const logged = vi.spyOn(console, 'error').mockReturnValue();
      refuse();
      await expect(HttpUtil.fetch('get.x', '1.0')).rejects.toThrow();
      expect(logged.mock.calls).toEqual([[expect.stringContaining(name)]]);
      logged.mockRestore();
    },
  );

  it('extends the timeout for large uploads', async () => {
    vi.useFakeTimers();
    const ends: string[] = [];
    // Never answers and rejects only when the timeout aborts the call.
    vi.stubGlobal(
      'fetch',
      (_: string, { signal }: { signal: AbortSignal }) =>
        new Promise((_resolve, reject) => signal.addEventListener('abort', reject)),
    );
    // The large text has 300,000 characters. At 4000 per second that adds at least about 75
    // seconds to the usual 30, so it outlasts the first 90 seconds but not the second.
    for (const text of ['small', 'big'.repeat(100_000)])
      HttpUtil.fetch('save.picture', '1.0', { text }).catch(() => ends.push(text.slice(0, 5)));
    await vi.advanceTimersByTimeAsync(90_000);
    expect(ends).toEqual(['small']);
    await vi.advanceTimersByTimeAsync(90_000);
    expect(ends).toEqual(['small', 'bigbi']);
  });

  it('distinguishes a refused payment from one that may have been made', async () => {
    const pay = () => HttpUtil.fetch('pay.x', '1.0', {}, { movesMoney: true }).catch(errorMessage);
    // The server has clearly refused, so its own message is kept.
    answerBody(null, 'error_x', '余额不足');
    expect(await pay()).toBe('余额不足');
    answer('', 502);
    expect(await pay()).toContain('暂时无法确认是否成功');
    // The status is 200, so the payment may have been made although the answer is unreadable.
    answer('no cipher text');
    expect(await pay()).toContain('暂时无法确认是否成功');
    await settle();
  });

  // The first id is current when the call is sent, the second when its answer arrives. In the last
  // case both are missing, which mustn't count as the same session.
  it.each([
    ['S1', 'S2'],
    ['S1', undefined],
    [undefined, 'S2'],
    [undefined, undefined],
  ])('posts no event for the end of session %s during session %s', async (sid, next) => {
    const use = (id: string | undefined) =>
      id ? RuntimeData.set('sessionId', id) : RuntimeData.remove('sessionId');
    answerBody(null, 'invalid_session');
    use(sid);
    const late = HttpUtil.fetch('get.x', '1.0').catch((error) => error.code);
    use(next);
    expect(await late).toBe('invalid_session');
    await settle();
    expect(events).toEqual([]);
    // With S3 current at both times, the same answer does post its event.
    use('S3');
    await HttpUtil.fetch('get.x', '1.0').catch(() => {});
    await settle();
    expect(events).toEqual(['invalid_session']);
  });
});
