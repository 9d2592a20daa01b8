/*
 * Handles the commands that send, revoke, fetch and acknowledge messages. Both kinds of message go
 * through `say`, which checks identity, repetition, place, right to speak and content, in that
 * order, before the chat passes the message on. Fetching and acknowledging touch only the member's
 * own mailbox.
 */
import { EVERYBODY } from '../../../src/domain/chat/everybody';
import { asText, readListOf, readText, required } from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import { checkMaySpeak } from '../Chat';
import type { Place } from '../Messages';
import { writeMoneyRecord } from '../money/writeMoneyRecord';
import type { Command, Commands } from './Command';

/** The types of messages that clients may send. Receipts and notes come only from the server. */
const kinds = ['text', 'image', 'gif', 'shareOrder', 'redPacket', 'transferMoney'];

const readMentions = ({ body, member }: Command, place: Place): readonly string[] => {
  // Mentions are optional. Only the mention of everybody is restricted, and only in groups.
  const ids = readListOf(asText)(body, 'atChatIds') ?? [];
  if (place.relationType === 'group' && ids.includes(EVERYBODY) && !place.admins.has(member))
    throw new Refusal('not_admin', '只有群管理员可以@所有人');
  return ids;
};

const say = (command: Command, relationType: 'friend' | 'group', relationId: string) => {
  const { chat, member, body } = command;
  const uuid = required(readText, body, 'uuid');
  if (!/^[0-9a-f]{32}$/.test(uuid)) throw new Refusal('invalid_parameter', '消息编号错误');
  // Comes before the checks on place and speech, so that a client which sends again after a lost
  // echo still gets it, even if the member has been muted meanwhile.
  if (chat.messages.repeatEcho(member, uuid)) return;
  const place = chat.findPlace(member, relationType, relationId);
  checkMaySpeak(member, place);
  const messageType = required(readText, body, 'messageType');
  const messageContent = required(readText, body, 'messageContent');
  if (!kinds.includes(messageType) || !messageContent)
    throw new Refusal('invalid_parameter', '不能发送此消息');
  // Orders are the only type with a switch of their own.
  if (messageType === 'shareOrder') chat.checkSwitch('allowShareOrder');
  chat.messages.say({
    uuid,
    place,
    from: member,
    messageType,
    messageContent: writeMoneyRecord(chat, member, place, messageType, messageContent),
    atChatIds: readMentions(command, place),
  });
};

export const messageCommands: Commands = {
  friendMessage: (command) =>
    say(command, 'friend', required(readText, command.body, 'relationId')),
  // A group message carries its target in `groupId`, a friend message in `relationId`.
  groupMessage: (command) => say(command, 'group', required(readText, command.body, 'groupId')),

  revokeMessage: ({ chat, member, body }) =>
    chat.messages.revoke(member, required(readText, body, 'messageId')),

  // The client names the command and the `uuid` it has stored.
  deleteOutlineMessage: ({ member, body }) =>
    member.mailbox.acknowledge(required(readText, body, 'cmd'), required(readText, body, 'uuid')),

  receiveOutlineMessage: ({ member }) => member.mailbox.sendKept(),
  receiveOutlineMessageCount: ({ member }) => member.mailbox.tellCount(),
};
