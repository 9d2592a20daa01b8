import { decryptText } from '../../src/server/cipher';
import { signParameters } from '../../src/server/signature';
import type { Identity } from './Identity';
import { Refusal } from './Refusal';

export interface ApiRequest {
  readonly method: string;
  readonly version: string;
  readonly sessionId: string;
  /** "Android" or "IOS". */
  readonly source: string;
  /** The address at which the client reached the server. */
  readonly origin: string;
  /** The call's own parameters, without the standard ones. */
  readonly params: Readonly<Record<string, string>>;
}

const standardKeys = ['appKey', 'method', 'version', 'locale', 'fromSource', 'sessionId', 'sign'];

/** A body that isn't a request at all, so that an encrypted answer makes no sense. */
export class UnreadableRequestError extends Error {}

const readTexts = (body: string, cipherKey: string): Record<string, string> => {
  const fields = [...new URLSearchParams(body)];
  const [name, cipherText] = fields[0] ?? [];
  if (fields.length !== 1 || name !== 'requestBody' || !cipherText)
    throw new UnreadableRequestError('expected one form field requestBody');
  try {
    return JSON.parse(decryptText(cipherText, cipherKey));
  } catch {
    throw new UnreadableRequestError('requestBody: not a cipher text of JSON (is a + unescaped?)');
  }
};

/** Parses a call and checks its signature. */
export const readRequest = (body: string, origin: string, identity: Identity): ApiRequest => {
  const { sign = '', ...texts } = readTexts(body, identity.cipherKey);
  const wrong = Object.keys(texts).find((key) => typeof texts[key] !== 'string');
  if (wrong) throw new Refusal('invalid_parameter', `参数不是文本：${wrong}`);
  const { appKey = '', method = '', version = '', locale, fromSource, sessionId = '' } = texts;
  const app = identity.apps.find((candidate) => candidate.key === appKey);
  if (!app) throw new Refusal('invalid_app_key', '未知的应用标识');
  if (sign !== signParameters(texts, app.secret).toUpperCase())
    throw new Refusal('invalid_sign', '签名错误');
  if (fromSource !== app.source || locale !== 'zh_CN')
    throw new Refusal('invalid_parameter', '参数错误：fromSource, locale');
  const params = Object.fromEntries(
    Object.entries(texts).filter(([key]) => !standardKeys.includes(key)),
  );
  return { method, version, sessionId, source: app.source, origin, params };
};
