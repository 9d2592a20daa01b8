import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { encryptText } from '../src/server/cipher';
import { control } from './control';
import { Faults, FaultyAnswer, OtherBody } from './faults';
import shell from './games/shell.js?raw';
import { answerCall } from './methods/answerCall';
import { findPage } from './pages';
import { type Identity, readIdentity } from './protocol/Identity';
import { isCallersFault } from './protocol/isCallersFault';
import { Refusal } from './protocol/Refusal';
import { readRequest, UnreadableRequestError } from './protocol/readRequest';
import { Channels } from './sockets/Channels';
import { Clock } from './state/Clock';
import { decimal } from './state/money';
import { State } from './state/State';

interface Answer {
  readonly status: number;
  readonly type: string;
  readonly body: string | Buffer;
  /** How many seconds browsers may cache it. */
  readonly maxAge?: number;
}

const answerJson = (value: unknown): Answer => ({
  status: 200,
  type: 'application/json',
  body: JSON.stringify(value ?? null),
});

const answerText = (status: number, body: string): Answer => ({ status, type: 'text/plain', body });

/** Returns the address that the client asked for, over HTTP/2 as well. */
const readAddress = ({ headers, socket, url = '/' }: IncomingMessage): URL => {
  const protocol = 'encrypted' in socket ? 'https' : 'http';
  return new URL(url, `${protocol}://${headers[':authority'] ?? headers.host}`);
};

/** Plays a round if the address asks for one. Returns the balance for the game's page. */
const play = ({ searchParams }: URL, { plays }: State): string => {
  const token = searchParams.get('token') ?? '';
  const round = searchParams.get('round');
  if (round) plays.playRound(token, round === 'won');
  return decimal(plays.findBalance(token));
};

/** Returns the client with a simulated native shell. The shell's bridge must exist before the client starts. */
const openInShell = async (origin: string): Promise<Answer> => {
  const client = await (await fetch(origin)).text();
  const body = client.replace('<head>', () => `<head><script>${shell}</script>`);
  return { status: 200, type: 'text/html', body };
};

/** A stand-in for the platform server. All its state is in memory. */
export class Sandbox {
  readonly #identity: Identity;
  state = new State();
  faults = new Faults();
  channels: Channels;

  constructor(env: Readonly<Record<string, string>>) {
    this.#identity = readIdentity(env);
    this.channels = new Channels(this.state, this.#identity.cipherKey);
  }

  /** Restarts with fresh data, at another time if one is given. */
  reset(time?: string) {
    Clock.firstOffset = time ? Date.parse(time) - Date.now() : 0;
    this.channels.close();
    this.state = new State();
    this.faults = new Faults();
    this.channels = new Channels(this.state, this.#identity.cipherKey);
  }

  /** Answers the server's own addresses and passes all others to `next`. */
  handle = async (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    const answer = await this.#answer(request);
    if (!answer) return next();
    response.writeHead(answer.status, {
      'content-type': `${answer.type}; charset=utf-8`,
      'access-control-allow-origin': '*',
      'cache-control': answer.maxAge ? `max-age=${answer.maxAge}` : 'no-store',
    });
    response.end(answer.body);
  };

  async #answer(request: IncomingMessage): Promise<Answer | undefined> {
    const url = readAddress(request);
    try {
      return request.method === 'POST'
        ? await this.#answerPost(url, await text(request))
        : await this.#answerGet(url);
    } catch (error) {
      if (error instanceof FaultyAnswer) return answerText(error.status, error.body);
      if (isCallersFault(error)) return answerText(400, error.message);
      throw error;
    }
  }

  async #answerGet(url: URL): Promise<Answer | undefined> {
    if (/^\/discovery[12]?$/.test(url.pathname)) {
      await this.faults.meet(url.pathname.slice(1));
      // In production, this file is often on a static host that lets browsers cache it.
      return { ...answerJson({ address: `${url.origin}/api` }), maxAge: 600 };
    }
    if (url.pathname.endsWith('.css')) await this.faults.meet('stylesheet');
    if (url.pathname === '/sandbox/shell.html') return openInShell(url.origin);
    const page = findPage(url, this.state);
    return page && { status: 200, ...page };
  }

  async #answerPost(url: URL, body: string): Promise<Answer | undefined> {
    if (url.pathname === '/sandbox/control') return answerJson(control(body, this));
    if (url.pathname === '/sandbox/play') return answerJson(play(url, this.state));
    return url.pathname === '/api' ? this.#call(body, url.origin) : undefined;
  }

  async #call(body: string, origin: string): Promise<Answer> {
    try {
      const request = readRequest(body, origin, this.#identity);
      await this.faults.meet(request.method);
      this.state.chat.settle();
      const answer = answerCall(request, this.state);
      await this.faults.meet(request.method, 'after');
      return this.#encrypt('success', '', answer);
    } catch (error) {
      if (error instanceof OtherBody) return this.#encrypt('success', '', error.body);
      if (error instanceof UnreadableRequestError || !isCallersFault(error)) throw error;
      const code = error instanceof Refusal ? error.code : 'invalid_parameter';
      return this.#encrypt(code, error.message, null);
    }
  }

  #encrypt(code: string, message: string, body: unknown): Answer {
    const answer = JSON.stringify({ header: { code, message }, body: body ?? null });
    return answerText(200, encryptText(answer, this.#identity.cipherKey));
  }
}
