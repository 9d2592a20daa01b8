import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import type { Clock } from '../state/Clock';
import { type Friendship, findPartner } from './Friends';
import type { Group } from './Groups';
import type { Member } from './Members';

/** Where members talk. */
export type Place = Friendship | Group;

/** The id under which a member knows the place: his friend's or the group's. */
export const findRelationId = (place: Place, member: Member) =>
  place.relationType === 'group' ? place.id : findPartner(place, member).id;

export interface Message {
  readonly uuid: string;
  readonly place: Place;
  readonly from: Member;
  readonly messageType: string;
  readonly messageContent: string;
  readonly timeline: number;
  /** Whom a group message mentions. */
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

  /** Brings a member's message to everybody there. Its author needs no copy, only the echo that shows it has arrived. */
  say(draft: Draft) {
    const message = this.#remember(draft);
    for (const member of message.place.members)
      if (member === message.from) this.#tell(message, member);
      else this.#deliver(message, member);
    return message.uuid;
  }

  /** Brings what no client has written, which is new to whomever it speaks of as well. */
  announce(draft: Draft) {
    const message = this.#remember(draft);
    for (const member of message.place.members) this.#deliver(message, member);
  }

  /** Whether the member has said this already; then only the echo had been lost, and is sent again. */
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
