import type { JsonMap } from '../../src/domain/json/parseJson';
import { asFigures, readInteger, readMap, readText, required } from '../../src/domain/json/read';
import { type Message2ServerCmd, message2ServerCmds } from '../../src/server/sockets/commands';
import { answerCall } from '../methods/answerCall';
import type { Sandbox } from '../Sandbox';
import { createSecretKey } from '../state/dynamicCode';
import type { State } from '../state/State';
import { answerCommand } from './commands/answerCommand';

const findAccount = (order: JsonMap, key: string, { accounts }: State) => {
  const name = required(readText, order, key);
  const account = accounts.find(name);
  if (!account) throw new SyntaxError(`${key}: there is no member ${name}`);
  return account;
};

/** Test commands for the chat, by their key. */
export const chatOrders: Readonly<Record<string, (order: JsonMap, sandbox: Sandbox) => unknown>> = {
  /**
   * {"chatFault": "slow", "seconds": 2} disturbs the chat's frames until "none". "times" and "cmd" limit it; see
   * sockets/FrameFaults.ts.
   */
  chatFault: (order, { channels }) => channels.chatFaults.set(order),

  /**
   * {"say": "你好", "from": "shenyu", "to": "linxia"} sends a message to a member or, with "group", to a group.
   * "messageType" sets its type, "times" repeats it. Returns the ids of the messages.
   */
  say(order, { state }) {
    const { chat } = state;
    const from = chat.members.of(findAccount(order, 'from', state));
    const group = readText(order, 'group');
    const place = group
      ? chat.findPlace(from, 'group', group)
      : chat.findPlace(from, 'friend', chat.members.of(findAccount(order, 'to', state)).id);
    const messageType = readText(order, 'messageType') ?? 'text';
    const messageContent = required(readText, order, 'say');
    return Array.from({ length: readInteger(order, 'times') ?? 1 }, () =>
      chat.messages.say({ place, from, messageType, messageContent }),
    );
  },

  /**
   * {"chatCommand": "applyRelation", "member": "shenyu", "body": {...}} sends any command of the chat channel as a
   * member; "text" replaces "body" for commands without an object. Returns the answers.
   */
  chatCommand(order, { state }) {
    const { chat } = state;
    const cmd = required(readText, order, 'chatCommand') as Message2ServerCmd;
    const member = chat.members.of(findAccount(order, 'member', state));
    const text = readText(order, 'text') ?? JSON.stringify(readMap(order, 'body') ?? {});
    const answers: unknown[] = [];
    const tell = (answer: string, body: unknown) => answers.push({ cmd: answer, body });
    answerCommand(message2ServerCmds.includes(cmd) ? cmd : undefined, { chat, member, tell, text });
    return answers;
  },

  /**
   * {"call": "save.red.packet", "member": "shenyu", "params": {...}} calls a method as a member without ending the
   * member's session.
   */
  call(order, { state }) {
    const account = findAccount(order, 'member', state);
    const sessionId = account.sessionId || state.accounts.begin(account, 'Android').sessionId;
    const method = required(readText, order, 'call');
    const params = asFigures(readMap(order, 'params') ?? {});
    const version = readText(order, 'version') ?? '1.0';
    return answerCall({ method, version, sessionId, source: 'Android', origin: '', params }, state);
  },

  /** {"crowd": 2000, "member": "linxia"} adds that many friends to the member, and a group with half of them. */
  crowd(order, { state }) {
    const { accounts, chat } = state;
    const owner = chat.members.of(findAccount(order, 'member', state));
    const size = required(readInteger, order, 'crowd');
    const friends = Array.from({ length: size }, (_, index) => {
      const account = accounts.register(`crowd${index}`, crypto.randomUUID(), { isSeed: true });
      const friend = Object.assign(chat.members.of(account), { nickName: `友${index}` });
      chat.friends.add(owner, friend);
      return friend;
    });
    const texts = { name: '大群', avatar: 'group/text/3.png', brief: '' };
    chat.groups.found({ owner, ...texts }, friends.slice(size / 2));
  },

  /** {"payer": "linxia"} gives the member the payment password 246810 and an authenticator; see "dynamicCode". */
  payer(order, { state }) {
    const account = findAccount(order, 'payer', state);
    Object.assign(account, {
      paymentPassword: '246810',
      secretKey: account.secretKey || createSecretKey(),
      isSecretBound: true,
    });
  },
};
