import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import type { Clock } from '../state/Clock';
import { type Friendship, findPartner } from './Friends';
import type { Group } from './Groups';
import type { Member } from './Members';

/** Where a message is sent. */
export type Place = Friendship | Group;

/** The id by which a member knows the place: the friend's or the group's. */
export const findRelationId = (place: Place, member: Member) =>
  place.relationType === 'group' ? place.id : findPartner(place, member).id;

export interface Message {
  readonly uuid: string;
  readonly place: Place;
  readonly from: Member;
  readonly messageType: string;
  readonly messageContent: string;
  readonly timeline: number;
  /** The chat ids of mentioned members. */
  readonly atChatIds: readonly string[];
}

const describeMessage = (message: Message, reader: Member): JsonMap => {
  const { place, from, uuid, messageType, messageContent, timeline, atChatIds } = message;
  const shared = { uuid, messageType, timeline, from: from.id, messageContent };
  if (place.relationType === 'friend')
    return { ...shared, to: findPartner(place, from).id, friendId: findPartner(place, reader).id };
  return {
    ...shared,
    groupId: place.id,
    fromAvatar: from.avatar,
    fromNickName: from.nickName,
    fromVipLevelNum: from.account.vipLevel,
    atChatIds,
  };
};

export const createUuid = () => crypto.randomUUID().replaceAll('-', '');

type Draft = Pick<Message, 'place' | 'from' | 'messageType' | 'messageContent'> & Partial<Message>;

export class Messages {
  readonly #said = new Map<string, Message>();

  constructor(private readonly clock: Clock) {}

  /** Sends a member's message to all others, and its echo to the author. */
  say(draft: Draft) {
    const message = this.#remember(draft);
    for (const member of message.place.members)
      if (member === message.from) this.#tell(message, member);
      else this.#deliver(message, member);
    return message.uuid;
  }

  /** Sends a message written by the server to everyone, including the member whom it is about. */
  announce(draft: Draft) {
    const message = this.#remember(draft);
    for (const member of message.place.members) this.#deliver(message, member);
  }

  /** If the member has already sent this message, the echo was lost: sends it again and returns true. */
  repeatEcho(member: Member, uuid: string) {
    const message = this.#said.get(uuid);
    if (!message) return false;
    if (message.from !== member) throw new Refusal('message_exists', '消息编号重复');
    this.#tell(message, member);
    return true;
  }

  revoke(member: Member, messageId: string) {
    const message = this.#said.get(messageId);
    if (message?.from !== member || !message.place.members.includes(member))
      throw new Refusal('message_not_own', '只能撤回自己的消息');
    const { relationType } = message.place;
    const timeline = this.clock.now();
    for (const reader of message.place.members) {
      const relationId = findRelationId(message.place, reader);
      const body = { messageId, relationId, relationType, timeline };
      reader.mailbox.deliver('revokeMessage', messageId, body);
    }
  }

  #remember(draft: Draft): Message {
    const message = { uuid: createUuid(), timeline: this.clock.now(), atChatIds: [], ...draft };
    this.#said.set(message.uuid, message);
    return message;
  }

  #tell(message: Message, reader: Member) {
    reader.mailbox.tell(`${message.place.relationType}Message`, describeMessage(message, reader));
  }

  #deliver(message: Message, reader: Member) {
    const cmd = `${message.place.relationType}Message` as const;
    reader.mailbox.deliver(cmd, message.uuid, describeMessage(message, reader));
  }
}
