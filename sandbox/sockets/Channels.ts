/*
 * Runs the sandbox's sockets on top of an HTTP server's upgrade requests. The path decides whether
 * a client joins the notices or opens a chat; both get a function that encrypts, frames and sends
 * a command, and both have their incoming frames decoded in one place. Hooks set on the state turn
 * ended sessions and changed settings into messages. Clients leave the shared sets when their
 * sockets close.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type RawData, WebSocket, WebSocketServer } from 'ws';
import { decryptText, encryptText } from '../../src/server/cipher';
import {
  type Message2ServerCmd,
  message2ClientCmds,
  message2ServerCmds,
} from '../../src/server/sockets/commands';
import { decodeFrame, encodeFrame } from '../../src/server/sockets/frame';
import { answerCommand } from '../chat/commands/answerCommand';
import type { State } from '../state/State';
import { FrameFaults } from './FrameFaults';
import type { Tell } from './Tell';

const readFrame = (data: RawData, cipherKey: string) => {
  // A message can arrive as one buffer or as a list of pieces; flat() makes a list of either, so
  // that concat can join them.
  const { cmd, bodyData } = decodeFrame(new Uint8Array(Buffer.concat([data].flat() as Buffer[])));
  // The command is a position in the list; an unknown number gives undefined, which is passed on.
  return { cmd: message2ServerCmds[cmd], text: decryptText(bodyData, cipherKey) };
};

interface ChatChannel {
  readonly sessionId: string;
  readonly client: WebSocket;
  readonly tell: Tell;
}

/** Both socket channels. Notices go to everyone; a chat socket belongs to one session. */
export class Channels {
  /**
   * Has no port of its own; connections come in through accept.
   */
  readonly #server = new WebSocketServer({ noServer: true });
  readonly #notices = new Set<Tell>();
  /** Each tab of a browser has its own, under the same session. */
  readonly #chats = new Set<ChatChannel>();
  /**
   * Applies to chat sockets; notices are sent without it.
   */
  readonly chatFaults = new FrameFaults();

  /** The latest draw whose streaks were announced. */
  #announced = '';

  constructor(
    private readonly state: State,
    private readonly cipherKey: string,
  ) {
    // The state has one place for each hook, so a second Channels on the same state would replace
    // these.
    state.accounts.onSessionEnd = (sessionId) => this.#expire(sessionId);
    state.onSettingChange = (key, value) =>
      this.pushNotice('updateConfig', {
        key,
        value: typeof value === 'string' ? value : JSON.stringify(value),
      });
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    // "/ws/chat/android/abc" gives chat and "abc", and "/ws/notice/ios" gives notice without a
    // session. Other paths, also those with a query, don't match, and their sockets are dropped.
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

  /** Call this after moving the clock: expires what is due and sends the new time to all clients. */
  pushTime() {
    this.state.chat.settle();
    this.pushNotice('heartbeat', this.state.clock.now());
  }

  close() {
    // Ends the connections at once, without waiting for the clients' closing handshake.
    for (const client of this.#server.clients) client.terminate();
  }

  #openNotice(client: WebSocket) {
    const tell = this.#speakTo(client);
    // Before the client joins, because it misses what was pushed while it was away.
    this.#announceStreaks();
    this.#notices.add(tell);
    client.on('close', () => this.#notices.delete(tell));
    // Whatever a notice client sends is answered as a heartbeat; command and text are ignored.
    this.#listen(client, () => {
      tell('heartbeat', this.state.clock.now());
      this.#announceStreaks();
    });
    tell('heartbeat', this.state.clock.now());
  }

  /** Announces new streaks after each draw. Checked when a client connects, and at its heartbeats. */
  #announceStreaks() {
    const { draws } = this.state;
    const draw = draws.findPrevious(draws.findCurrent(draws.findLottery(1033)));
    // While the draw has no code yet, it isn't remembered, so a later heartbeat tries again.
    if (draw.expect === this.#announced || !draws.findOpenCode(draw)) return;
    // The first draw seen is just remembered, as there is nothing earlier to compare it with.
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
    const tell = this.#speakTo(client, this.chatFaults);
    const { accounts, chat } = this.state;
    const account = accounts.findOpen(sessionId);
    // Trial accounts have no chat.
    if (!account || account.kind === 101) {
      tell('sessionExpire', '');
      return client.close();
    }
    const channel = { sessionId, client, tell };
    this.#chats.add(channel);
    // Entering returns the function that undoes it, which must run when the socket closes.
    const leave = chat.enter(account, tell);
    client.on('close', () => {
      this.#chats.delete(channel);
      leave();
    });
    const member = chat.members.of(account);
    this.#listen(client, (cmd, text) => {
      // Settles first, so that the command meets a chat in which everything due has expired.
      chat.settle();
      answerCommand(cmd, { chat, member, tell, text });
    });
  }

  #expire(sessionId: string) {
    // Goes through all chats, because several tabs can share the session. The close handler
    // removes them from the set.
    for (const { tell, client, sessionId: own } of this.#chats)
      if (own === sessionId) {
        tell('sessionExpire', '');
        client.close();
      }
  }

  #speakTo =
    (client: WebSocket, faults?: FrameFaults): Tell =>
    (cmd, body) => {
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      // An empty text is sent as a single blank, so there is always something to encrypt.
      const bodyData = encryptText(text || ' ', this.cipherKey);
      // The position in the list is the number on the wire, so reordering the list changes the
      // protocol.
      const frame = encodeFrame({ cmd: message2ClientCmds.indexOf(cmd), bodyData });
      const send = (bytes: Uint8Array) => {
        // Checked at the moment of sending, because the faults receive this function and the
        // socket may have closed by then.
        if (client.readyState === WebSocket.OPEN) client.send(bytes);
      };
      if (faults) faults.pass(cmd, frame, send);
      else send(frame);
    };

  /** An unreadable frame closes the channel, so that a faulty client is noticed at once. */
  #listen(client: WebSocket, hear: (cmd: Message2ServerCmd | undefined, text: string) => void) {
    client.on('message', (data) => {
      try {
        const { cmd, text } = readFrame(data, this.cipherKey);
        // Inside the try, so an error while answering a command also closes the channel.
        hear(cmd, text);
      } catch (error) {
        console.error('sandbox: an unreadable frame', error);
        client.close(1003);
      }
    });
    // Without a listener, Node would throw the socket's error and could end the whole process.
    client.on('error', () => client.terminate());
  }
}
