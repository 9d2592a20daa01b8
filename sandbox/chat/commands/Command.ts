import type { JsonMap } from '../../../src/domain/json/parseJson';
import type { Message2ServerCmd } from '../../../src/server/sockets/commands';
import type { Tell } from '../../sockets/Tell';
import type { Chat } from '../Chat';
import type { Member } from '../Members';

/** A command that a member has sent on the chat channel. */
export interface Command {
  readonly chat: Chat;
  readonly member: Member;
  /** Answers on the same channel. */
  readonly tell: Tell;
  readonly text: string;
  /** The text as an object. Empty for commands without one. */
  readonly body: JsonMap;
}

export type Commands = { readonly [Cmd in Message2ServerCmd]?: (command: Command) => void };
