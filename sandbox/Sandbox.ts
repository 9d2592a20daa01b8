import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { encryptText } from '../src/server/cipher';
import { control } from './control';
import { Faults, FaultyAnswer } from './faults';
import { answerCall } from './methods/answerCall';
import { type Identity, readIdentity } from './protocol/Identity';
import { Refusal } from './protocol/Refusal';
import { readRequest, UnreadableRequestError } from './protocol/readRequest';
import { Channels } from './sockets/Channels';
import { State } from './state/State';

interface Answer {
  readonly status: number;
  readonly type: string;
  readonly body: string;
}

const answerJson = (value: unknown): Answer => ({
  status: 200,
  type: 'application/json',
  body: JSON.stringify(value ?? null),
});

const answerText = (status: number, body: string): Answer => ({ status, type: 'text/plain', body });

/** One stand-in for the platform server, with a memory of its own. */
export class Sandbox {
  readonly #identity: Identity;
  state = new State();
  faults = new Faults();
  channels: Channels;

  constructor(env: Readonly<Record<string, string>>) {
    this.#identity = readIdentity(env);
    this.channels = new Channels(this.state, this.#identity.cipherKey);
  }

  /** Forgets everything, as a fresh start does. */
  reset() {
    this.channels.close();
    this.state = new State();
    this.faults = new Faults();
    this.channels = new Channels(this.state, this.#identity.cipherKey);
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
    try {
      if (/^\/discovery[12]?$/.test(pathname)) {
        await this.faults.meet(pathname.slice(1));
        return answerJson({ address: `http://${request.headers.host}/api` });
      }
      if (request.method !== 'POST') return undefined;
      if (pathname === '/api') return await this.#call(await text(request));
      if (pathname === '/sandbox/control') return answerJson(control(await text(request), this));
      return undefined;
    } catch (error) {
      if (error instanceof FaultyAnswer) return answerText(error.status, error.body);
      if (error instanceof UnreadableRequestError) return answerText(400, error.message);
      throw error;
    }
  }

  async #call(body: string): Promise<Answer> {
    try {
      const request = readRequest(body, this.#identity);
      await this.faults.meet(request.method);
      return this.#encrypt('success', '', answerCall(request, this.state));
    } catch (error) {
      if (error instanceof Refusal) return this.#encrypt(error.code, error.message, null);
      throw error;
    }
  }

  #encrypt(code: string, message: string, body: unknown): Answer {
    const answer = JSON.stringify({ header: { code, message }, body: body ?? null });
    return answerText(200, encryptText(answer, this.#identity.cipherKey));
  }
}
