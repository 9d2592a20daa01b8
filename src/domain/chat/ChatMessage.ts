import type { Json, JsonMap } from '../json/parseJson';
import { asMap, readInteger, readText, required } from '../json/read';
import { readTexts } from './MessageVideoSet';

/** What messages to a friend and to a group share. `uuid` is the message's id everywhere. */
interface ChatMessage {
  readonly uuid?: string | undefined;
  readonly messageType?: string | undefined;
  readonly messageContent?: string | undefined;
  readonly timeline: number;
  /** The sender's chat id. */
  readonly from?: string | undefined;
  readonly isRevoke: number;
  /** 1 once the message came from the server. */
  readonly isSendOk: number;
  readonly isRead: number;
}

export interface FriendMessage extends ChatMessage {
  readonly to?: string | undefined;
  /** The friend whose conversation holds the message. */
  readonly friendId?: string | undefined;
}

export interface GroupMessage extends ChatMessage {
  readonly groupId?: string | undefined;
  readonly fromAvatar?: string | undefined;
  readonly fromNickName?: string | undefined;
  readonly fromVipLevelNum: number;
  readonly atChatIds: readonly string[];
}

const readShared = (map: JsonMap): ChatMessage => ({
  uuid: readText(map, 'uuid'),
  messageType: readText(map, 'messageType'),
  messageContent: readText(map, 'messageContent'),
  timeline: required(readInteger, map, 'timeline'),
  from: readText(map, 'from'),
  isRevoke: readInteger(map, 'isRevoke') ?? 0,
  isSendOk: readInteger(map, 'isSendOk') ?? 0,
  isRead: readInteger(map, 'isRead') ?? 0,
});

export const FriendMessage = {
  fromJson(json: Json): FriendMessage {
    const map = asMap(json);
    return { ...readShared(map), to: readText(map, 'to'), friendId: readText(map, 'friendId') };
  },
};

export const GroupMessage = {
  fromJson(json: Json): GroupMessage {
    const map = asMap(json);
    return {
      ...readShared(map),
      groupId: readText(map, 'groupId'),
      fromAvatar: readText(map, 'fromAvatar'),
      fromNickName: readText(map, 'fromNickName'),
      fromVipLevelNum: readInteger(map, 'fromVipLevelNum') ?? 0,
      atChatIds: readTexts(map, 'atChatIds') ?? [],
    };
  },
};
