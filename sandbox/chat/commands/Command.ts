import type { JsonMap } from '../../../src/domain/json/parseJson';
import type { Message2ServerCmd } from '../../../src/server/sockets/commands';
import type { Tell } from '../../sockets/Channels';
import type { Chat } from '../Chat';
import type { Member } from '../Members';

/** What a member wants from the chat. */
export interface Command {
  readonly chat: Chat;
  readonly member: Member;
  /** Answers the channel that asked. */
  readonly tell: Tell;
  readonly text: string;
  /** The text read as an object; empty where the command has none. */
  readonly body: JsonMap;
}

export type Commands = { readonly [Cmd in Message2ServerCmd]?: (command: Command) => void };
