import type { ChatMessage } from '../../domain/chat/ChatMessage';
import type { DataOf, Message2ServerCmd } from '../../server/sockets/commands';
import { ChatWsManager } from '../../server/sockets/socketManagers';
import { RefreshChatOutlineMessageCountAction } from '../../store/slices/chatOutlineMessageCount';
import { store } from '../../store/store';
import { sendCommand } from './sendCommand';

/** The chat of one login. Async code keeps a reference to it, because another member may log in meanwhile. */
export class ChatLogin {
  private readonly ending = new AbortController();
  /** Aborts when the login ends. */
  readonly signal = this.ending.signal;
  /** Messages that have arrived, but that a full phone has refused, by their ids. The server sends them again. */
  readonly refused = new Map<string, ChatMessage>();
  /** How many messages the server keeps, by its last count. */
  private keptCount = 0;
  /** Acknowledgements that this count doesn't include yet. The server answers each with a new count. */
  private uncounted = 0;
  /** How often the kept messages were requested since the server last had none. */
  tries = 0;

  constructor(
    readonly sid: string | undefined,
    /** Id of the account. */
    readonly owner: string,
  ) {}

  /** Sends a command on the member's channel. Returns false if the channel is closed. */
  send<Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>): boolean {
    if (this.signal.aborted || !sendCommand(cmd, ...data)) return false;
    if (cmd === 'deleteOutlineMessage') this.uncounted += 1;
    if (cmd === 'receiveOutlineMessageCount') this.uncounted = 0;
    return true;
  }

  /** Tells the server that it can delete its copy of a message. */
  acknowledge(message: ChatMessage) {
    const { uuid = '', timeline } = message;
    const cmd = 'atChatIds' in message ? 'groupMessage' : 'friendMessage';
    this.send('deleteOutlineMessage', { cmd, uuid, timeline });
  }

  takeKeptCount(count: number) {
    this.keptCount = count;
    if (count === 0) this.tries = 0;
    this.uncounted = Math.max(0, this.uncounted - 1);
    this.showKeptCount();
  }

  /** Updates the store. Stored messages already count as unread there, so they no longer count as kept. */
  showKeptCount() {
    const count = Math.max(0, this.keptCount - this.uncounted);
    if (count !== store.getState().chatOutlineMessageCount)
      store.dispatch(RefreshChatOutlineMessageCountAction(count));
  }

  end() {
    this.ending.abort();
  }
}

let present: ChatLogin | undefined;

/** Returns the chat of the current login. Visitors and trial accounts have none. */
export const getChatLogin = () => present;

/** Returns the id of the current account, under which the device stores its messages. */
export const getChatOwner = () => present?.owner ?? '';

export const beginChatLogin = (sid: string | undefined, owner: string) => {
  present?.end();
  present = new ChatLogin(sid, owner);
  return present;
};

export const closeChat = () => {
  present?.end();
  present = undefined;
  ChatWsManager.instance?.close(false);
};
