import { type MemberCall, type Method, member } from '../methods/method';
import type { Chat } from './Chat';
import type { Member } from './Members';

interface ChatCall<Name extends string> extends MemberCall<Name> {
  readonly chat: Chat;
  /** The member who calls. */
  readonly me: Member;
}

/** A method for members who are logged in and take part in the chat. */
export const chatMember = <const Name extends string>(
  names: readonly Name[],
  answer: (call: ChatCall<Name>) => unknown,
): Method =>
  member(names, (call) => {
    const { chat } = call.state;
    return answer({ ...call, chat, me: chat.members.of(call.account) });
  });
