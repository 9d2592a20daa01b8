import { type Json, type JsonMap, parseJson } from '../../src/domain/json/parseJson';
import { asMap } from '../../src/domain/json/read';
import type { Message2ClientCmd, Message2ServerCmd } from '../../src/server/sockets/commands';
import { answerCommand } from '../chat/commands/answerCommand';
import type { Tell } from '../sockets/Tell';
import type { State } from '../state/State';

/** Opens a member's chat without a socket and records what it receives. */
export const joinChat = ({ accounts, chat }: State, name: string) => {
  const account = accounts.find(name) ?? accounts.register(name, '', { balance: 1_000_000 });
  const member = chat.members.of(account);
  const heard: { readonly cmd: Message2ClientCmd; readonly body: Json }[] = [];
  const tell: Tell = (cmd, body) => heard.push({ cmd, body });
  const leave = chat.enter(account, tell);
  const listen = (cmd: Message2ClientCmd) =>
    heard.filter((frame) => frame.cmd === cmd).map(({ body }) => body);
  return {
    member,
    leave,
    /** All received bodies of a command. */
    listen,
    /** The latest body of a command. */
    last: (cmd: Message2ClientCmd): JsonMap => asMap(listen(cmd).at(-1)),
    /** Sends a command and returns its rejection, if any. */
    order(cmd: Message2ServerCmd, body: string | JsonMap = '1') {
      const start = heard.length;
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      answerCommand(cmd, { chat, member, tell, text });
      return heard.slice(start).find((frame) => frame.cmd === 'error')?.body;
    },
    /** Parses the JSON content of a message. */
    readContent: (message: Json) => asMap(parseJson(String(asMap(message).messageContent))),
  };
};
export type ChatClient = ReturnType<typeof joinChat>;
