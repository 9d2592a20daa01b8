import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import type { Json } from '../src/domain/json/parseJson';
import { encryptText } from '../src/server/cipher';
import { answerCall } from './methods/answerCall';
import { type Identity, readIdentity } from './protocol/Identity';
import { Refusal } from './protocol/Refusal';
import { readRequest, UnreadableRequestError } from './protocol/readRequest';
import { State } from './state/State';

type Answer = { readonly status: number; readonly type: string; readonly body: string };

const json = (value: unknown): Answer => ({
  status: 200,
  type: 'application/json',
  body: JSON.stringify(value),
});

/** One stand-in for the platform server, with a memory of its own. */
export class Sandbox {
  readonly state = new State();

  readonly #identity: Identity;

  constructor(env: Readonly<Record<string, string>>) {
    this.#identity = readIdentity(env);
  }

  /** Answers the server's own addresses and leaves all others to whoever comes next. */
  handle = async (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    const answer = await this.#answer(request);
    if (!answer) return next();
    response.writeHead(answer.status, {
      'content-type': `${answer.type}; charset=utf-8`,
      'access-control-allow-origin': '*',
      'cache-control': 'no-store',
    });
    response.end(answer.body);
  };

  async #answer(request: IncomingMessage): Promise<Answer | undefined> {
    const { pathname } = new URL(request.url ?? '/', 'http://sandbox');
    if (/^\/discovery[12]?$/.test(pathname))
      return json({ address: `http://${request.headers.host}/api` });
    if (pathname === '/api' && request.method === 'POST') return this.#call(await text(request));
    return undefined;
  }

  #call(body: string): Answer {
    try {
      return this.#encrypt(
        'success',
        '',
        answerCall(readRequest(body, this.#identity), this.state),
      );
    } catch (error) {
      if (error instanceof UnreadableRequestError)
        return { status: 400, type: 'text/plain', body: error.message };
      if (error instanceof Refusal) return this.#encrypt(error.code, error.message, null);
      throw error;
    }
  }

  #encrypt(code: string, message: string, body: Json): Answer {
    const answer = JSON.stringify({ header: { code, message }, body });
    return {
      status: 200,
      type: 'text/plain',
      body: encryptText(answer, this.#identity.cipherKey),
    };
  }
}
