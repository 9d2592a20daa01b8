import { debugLog } from '../device/debugLog';
import { RuntimeData } from '../device/RuntimeData';
import { getSettings } from '../device/settings';
import { type Json, type JsonMap, parseJson } from '../domain/json/parseJson';
import { asMap, readText, required, UnexpectedJsonError } from '../domain/json/read';
import { eventBus } from '../store/eventBus';
import { HttpErrorEvent } from '../store/events/NoteEvents';
import { createObservable } from '../store/observable';
import { decryptText, encryptText } from './cipher';
import {
  isRefusal,
  isSessionEnd,
  networkErrorText,
  OapError,
  unknownOutcomeText,
} from './OapError';
import { signParameters } from './signature';

export type Parameters = Readonly<Record<string, string | number | boolean | null | undefined>>;

export interface CallOptions {
  /** Returns a body text unparsed, even if it holds JSON. */
  readonly isReturnStringOnly?: boolean;
  /** The call places a bet or moves money. It gets a longer timeout, because a timeout leaves its outcome unknown. */
  readonly movesMoney?: boolean;
  /** The session of the call, if it may have ended meanwhile. Defaults to the current one. */
  readonly sessionId?: string | undefined;
}

/** Whether a call that places a bet or moves money is in flight. */
export const isMovingMoney = createObservable(false);
let moneyCalls = 0;
const countMoneyCall = (change: 1 | -1) => {
  moneyCalls += change;
  isMovingMoney.set(moneyCalls > 0);
};

const completeParameters = (
  method: string,
  version: string,
  params: Parameters,
  sessionId: string | undefined,
): Record<string, string> => {
  const { platform, appKey, appSecret } = getSettings();
  const texts = Object.fromEntries(
    Object.entries({
      ...params,
      appKey,
      method,
      version,
      locale: 'zh_CN',
      fromSource: platform === 'ios' ? 'IOS' : 'Android',
      ...(sessionId ? { sessionId } : {}),
    }).map(([key, value]) => [key, String(value ?? '')]),
  );
  return { ...texts, sign: signParameters(texts, appSecret).toUpperCase() };
};

/** Characters uploaded per second on the slowest usable connection. */
const SLOWEST = 4000;

/** Posts the parameters and waits for the whole answer. Extends the timeout for large bodies, such as pictures. */
const post = async (params: Record<string, string>, seconds: number) => {
  const { cipherKey } = getSettings();
  const requestBody = encryptText(JSON.stringify(params), cipherKey);
  const body = new URLSearchParams({ requestBody });
  const limit = new AbortController();
  const uploadSeconds = Math.floor(requestBody.length / SLOWEST);
  const timer = setTimeout(() => limit.abort(), (seconds + uploadSeconds) * 1000);
  try {
    const response = await fetch(RuntimeData.apiServer, {
      method: 'POST',
      body,
      credentials: 'omit',
      signal: limit.signal,
    });
    return { status: response.status, text: await response.text() };
  } finally {
    clearTimeout(timer);
  }
};

const refuse = (method: string, code: string, message: string, sentSessionId?: string): never => {
  debugLog(`oap error: url:${method}`);
  // Reports the end of a session only if the call belongs to the current one.
  const isOfLogin = sentSessionId && sentSessionId === RuntimeData.get('sessionId');
  if (!isSessionEnd(code) || isOfLogin) eventBus.post(new HttpErrorEvent(code, message));
  throw new OapError(code, message);
};

/** Names the faulty build settings on the console, because the page shows only a network error. */
const blameSettings = (names: string) =>
  console.error(`The server doesn't accept this build: check ${names} (see .env.development).`);

const decryptAnswer = (text: string) => {
  try {
    return decryptText(text, getSettings().cipherKey);
  } catch (error) {
    blameSettings('CLIENT_CIPHER_KEY');
    throw error;
  }
};

const readAnswer = (text: string, method: string, sentSessionId?: string): Json => {
  const answer = asMap(parseJson(decryptAnswer(text)), 'answer');
  const header = asMap(answer.header, 'header');
  const code = required(readText, header, 'code');
  if (code.toLowerCase() !== 'success') {
    const message = readText(header, 'message') ?? '';
    // With this code, the message is a session id.
    debugLog(`error result: ${code}${code === 'NEED_GOOGLE_CODE' ? '' : ` ${message}`}`);
    if (/^invalid_(sign|app)/i.test(code))
      blameSettings('CLIENT_APP_KEY_… and CLIENT_APP_SECRET_…');
    refuse(method, code, message, sentSessionId);
  }
  return answer.body ?? null;
};

/** Parses a text that holds a JSON object. Returns any other body as it is. */
const openBody = (body: Json): Json => {
  if (typeof body !== 'string' || !body.trimStart().startsWith('{')) return body;
  try {
    return parseJson(body) as JsonMap;
  } catch {
    return body;
  }
};

const send = async (
  method: string,
  version: string,
  params: Parameters,
  { movesMoney, sessionId = RuntimeData.get('sessionId') }: CallOptions,
): Promise<Json> => {
  const sent = completeParameters(method, version, params, sessionId);
  const { status, text } = await post(sent, movesMoney ? 60 : 30);
  if (status !== 200) {
    debugLog(`oap error: url:${method} statusCode: ${status}`);
    if (status === 400) blameSettings('CLIENT_CIPHER_KEY');
    refuse(method, 'network_error', networkErrorText);
  }
  return readAnswer(text, method, sessionId);
};

export const HttpUtil = {
  /** Makes one signed, encrypted call and returns its body. Never retries. */
  async fetch(
    method: string,
    version: '1.0' | '2.0',
    params: Parameters = {},
    options: CallOptions = {},
  ): Promise<Json> {
    const { movesMoney, isReturnStringOnly } = options;
    if (movesMoney) countMoneyCall(1);
    try {
      const body = await send(method, version, params, options);
      return isReturnStringOnly ? body : openBody(body);
    } catch (error) {
      if (!movesMoney || isRefusal(error)) throw error;
      throw new OapError('network_error', unknownOutcomeText);
    } finally {
      if (movesMoney) countMoneyCall(-1);
    }
  },

  /** Makes a call and parses its body with `read`. */
  async call<T>(
    method: string,
    version: '1.0' | '2.0',
    params: Parameters,
    read: (body: Json) => T,
    options?: CallOptions,
  ): Promise<T> {
    const body = await HttpUtil.fetch(method, version, params, options);
    try {
      return read(body);
    } catch (error) {
      const field = error instanceof UnexpectedJsonError ? error.message : 'unreadable';
      debugLog(`unexpected answer: ${method} ${field}`);
      throw error;
    }
  },
};
