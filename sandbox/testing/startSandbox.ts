import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { loadEnv } from 'vite';
import { type Json, type JsonMap, parseJson } from '../../src/domain/json/parseJson';
import { asMap, readText, required } from '../../src/domain/json/read';
import { decryptText, encryptText } from '../../src/server/cipher';
import { signParameters } from '../../src/server/signature';
import { readIdentity } from '../protocol/Identity';
import { Sandbox } from '../Sandbox';

const env = loadEnv('development', process.cwd(), 'CLIENT_');
const { cipherKey, apps } = readIdentity(env);
const { key = '', secret = '' } = apps[0] ?? {};

type Texts = Readonly<Record<string, string>>;

/** Starts a sandbox for one test file, with a client that sends exactly the given texts. */
export const startSandbox = async () => {
  const sandbox = new Sandbox(env);
  const server = createServer((request, response) =>
    sandbox.handle(request, response, () => response.writeHead(404).end()),
  );
  server.on('upgrade', (...upgrade) => sandbox.channels.accept(...upgrade));
  await once(server.listen(0), 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const post = (path: string, body: string | URLSearchParams, signal?: AbortSignal) =>
    fetch(url + path, { method: 'POST', body, ...(signal && { signal }) });

  /** Signs and posts the texts unchanged. */
  const send = async (texts: Texts, signal?: AbortSignal) => {
    const signed = { sign: signParameters(texts, secret).toUpperCase(), ...texts };
    const body = new URLSearchParams({
      requestBody: encryptText(JSON.stringify(signed), cipherKey),
    });
    return post('/api', body, signal);
  };

  const standard = (method: string, version = '1.0'): Texts => ({
    appKey: key,
    method,
    version,
    locale: 'zh_CN',
    fromSource: 'Android',
  });

  const readAnswer = async (
    response: Response,
  ): Promise<{ code: string; message: string; body: Json }> => {
    const answer = asMap(parseJson(decryptText(await response.text(), cipherKey)));
    const header = asMap(answer.header);
    return {
      code: required(readText, header, 'code'),
      message: readText(header, 'message') ?? '',
      body: answer.body ?? null,
    };
  };

  return {
    url,
    cipherKey,
    sandbox,
    standard,
    send,
    readAnswer,

    call: async (method: string, params: Texts = {}, version = '1.0') =>
      readAnswer(await send({ ...params, ...standard(method, version) })),

    /** Logs in and returns a function that calls methods in that session. */
    async logIn(userName = 'linxia') {
      const login = {
        userName,
        loginPassword: 'Play2027',
        captcha: '',
        token: '',
        isAutoLogin: 'true',
      };
      const { body } = await readAnswer(await send({ ...login, ...standard('login') }));
      const sessionId = required(readText, asMap(body), 'sid');
      return {
        sessionId,
        call: async (method: string, params: Texts = {}, version = '1.0') =>
          readAnswer(await send({ ...params, ...standard(method, version), sessionId })),
      };
    },

    async control(order: JsonMap): Promise<Json> {
      const response = await post('/sandbox/control', JSON.stringify(order));
      if (!response.ok) throw new Error(await response.text());
      return parseJson(await response.text());
    },

    close() {
      sandbox.channels.close();
      server.closeAllConnections();
      server.close();
    },
  };
};
