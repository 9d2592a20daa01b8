import type { FriendMessage, GroupMessage } from '../../domain/chat/ChatMessage';
import type { Conversation } from '../../domain/chat/Conversation';
import type { MessageVideoSet } from '../../domain/chat/MessageVideoSet';
import type { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import type { JsonMap } from '../../domain/json/parseJson';

/** The server tells what it did with a request of the chat, or why it didn't. */
export class ChatNoteEvent {
  constructor(
    readonly text: string,
    readonly isError = false,
  ) {}
}

/** A private message arrived or was sent. */
export class FriendMessageEvent {
  constructor(readonly message: FriendMessage) {}
}

/** A group message arrived or was sent. */
export class GroupMessageEvent {
  constructor(readonly message: GroupMessage) {}
}

/** What the device keeps of the conversations is no longer the same. */
export class ChatHistoryChangeEvent {}

export class RevokeMessageEvent {
  constructor(
    readonly messageId: string,
    readonly relationId: string,
    readonly relationType: string,
    readonly timeline: number,
  ) {}
}

/** The stored messages of one sender in a group are gone. */
export class DeleteGroupUserMessageEvent {
  constructor(
    readonly relationId: string,
    readonly fromId: string,
  ) {}
}

/** A red-packet bubble was tapped. */
export class ShowRedPacketModalEvent {
  constructor(
    readonly packetInfo: RedPacketInfo,
    readonly avatar: string,
    readonly nickName: string,
    readonly uuid: string,
    readonly isOpened: boolean,
  ) {}
}

/** A member is mentioned in the input of the group's conversation. Others can be open under it. */
export class AtGroupUserEvent {
  constructor(
    readonly groupId: string,
    readonly text: string,
    readonly chatId: string,
  ) {}
}

/** The user sent a message: the list of its conversation jumps to the newest. */
export class SendMessageEvent {
  constructor(readonly conversation: Conversation) {}
}

/** A packet changed its state, and with it the message that shows it. */
export class RefreshRedPacketEvent {
  constructor(
    readonly uuid: string,
    readonly packetInfo: RedPacketInfo,
    readonly messageContent: string,
  ) {}
}

export class CloseChatInputEvent {}

export class DeleteHistoryMessageEvent {
  constructor(readonly messageIds: readonly string[]) {}
}

export class ChatMessageVideoChangeEvent {
  constructor(readonly messageVideoSet: MessageVideoSet) {}
}

/** Someone wants to follow a shared bet. */
export class ShareOrderMessageEvent {
  constructor(readonly shareOrder: JsonMap) {}
}
