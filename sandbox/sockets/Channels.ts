import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type RawData, WebSocket, WebSocketServer } from 'ws';
import type { Json } from '../../src/domain/json/parseJson';
import { decryptText, encryptText } from '../../src/server/cipher';
import {
  type Message2ClientCmd,
  type Message2ServerCmd,
  message2ClientCmds,
  message2ServerCmds,
} from '../../src/server/sockets/commands';
import { decodeFrame, encodeFrame } from '../../src/server/sockets/frame';
import type { State } from '../state/State';
import { answerChat, greetChat } from './chat';

/** Tells one client something; an object travels as JSON text. */
export type Tell = (cmd: Message2ClientCmd, body: Json) => void;

const readFrame = (data: RawData, cipherKey: string) => {
  const { cmd, bodyData } = decodeFrame(new Uint8Array(Buffer.concat([data].flat() as Buffer[])));
  return { cmd: message2ServerCmds[cmd], text: decryptText(bodyData, cipherKey) };
};

/** Both channels: everybody hears the notices, a chat socket belongs to one session. */
export class Channels {
  readonly #server = new WebSocketServer({ noServer: true });
  readonly #notices = new Set<Tell>();
  readonly #chats = new Map<string, { readonly tell: Tell; readonly close: () => void }>();

  /** The draw whose statistics the clients know. */
  #announced = '';

  constructor(
    private readonly state: State,
    private readonly cipherKey: string,
  ) {
    state.accounts.onSessionEnd = (sessionId) => this.#expire(sessionId);
    state.onSettingChange = (key, value) =>
      this.pushNotice('updateConfig', {
        key,
        value: typeof value === 'string' ? value : JSON.stringify(value),
      });
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const [, channel, sessionId] =
      /^\/ws\/(notice|chat)\/(?:android|ios)(?:\/(\w+))?$/.exec(request.url ?? '') ?? [];
    if (channel)
      this.#server.handleUpgrade(request, socket, head, (client) =>
        channel === 'chat' ? this.#openChat(client, sessionId ?? '') : this.#openNotice(client),
      );
    else socket.destroy();
  }

  pushNotice: Tell = (cmd, body) => {
    for (const tell of this.#notices) tell(cmd, body);
  };

  /** Count-downs follow the server's clock from the moment they hear of it. */
  pushTime() {
    this.pushNotice('heartbeat', this.state.clock.now());
  }

  close() {
    for (const client of this.#server.clients) client.terminate();
  }

  #openNotice(client: WebSocket) {
    const tell = this.#speakTo(client);
    this.#notices.add(tell);
    client.on('close', () => this.#notices.delete(tell));
    this.#listen(client, () => {
      tell('heartbeat', this.state.clock.now());
      this.#announceStreaks();
    });
    tell('heartbeat', this.state.clock.now());
  }

  /** New draws make new statistics of long streaks; the clients' heartbeats are the clock for it. */
  #announceStreaks() {
    const { draws } = this.state;
    const draw = draws.findPrevious(draws.findCurrent(draws.findLottery(1033)));
    if (draw.expect === this.#announced || !draws.findOpenCode(draw)) return;
    if (this.#announced)
      this.pushNotice('lotteryLongDragonReleased', {
        lotteryId: draw.lottery.id,
        lotteryCode: draw.lottery.code,
        shortExpect: draw.shortExpect,
        expect: draw.expect,
      });
    this.#announced = draw.expect;
  }

  #openChat(client: WebSocket, sessionId: string) {
    const tell = this.#speakTo(client);
    const account = this.state.accounts.findOpen(sessionId);
    if (!account) {
      tell('sessionExpire', '');
      return client.close();
    }
    const chat = { tell, close: () => client.close() };
    this.#chats.set(sessionId, chat);
    client.on('close', () => {
      if (this.#chats.get(sessionId) === chat) this.#chats.delete(sessionId);
    });
    this.#listen(client, (cmd, text) =>
      answerChat({ cmd, text, tell, account, state: this.state }),
    );
    greetChat(tell);
  }

  #expire(sessionId: string) {
    this.#chats.get(sessionId)?.tell('sessionExpire', '');
    this.#chats.get(sessionId)?.close();
  }

  #speakTo =
    (client: WebSocket): Tell =>
    (cmd, body) => {
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      const bodyData = encryptText(text || ' ', this.cipherKey);
      if (client.readyState === WebSocket.OPEN)
        client.send(encodeFrame({ cmd: message2ClientCmds.indexOf(cmd), bodyData }));
    };

  /** A frame that can't be read ends the channel, so that a faulty client is noticed at once. */
  #listen(client: WebSocket, hear: (cmd: Message2ServerCmd | undefined, text: string) => void) {
    client.on('message', (data) => {
      try {
        const { cmd, text } = readFrame(data, this.cipherKey);
        hear(cmd, text);
      } catch (error) {
        console.error('sandbox: an unreadable frame', error);
        client.close(1003);
      }
    });
    client.on('error', () => client.terminate());
  }
}
