import type { Conversation } from '../../domain/chat/Conversation';
import type { GroupPacketRanges } from '../../domain/chat/GroupPacketRanges';

/** The commands of the client. A command's number is its index. */
export const message2ServerCmds = [
  'heartbeat',
  'getChatUserInfo',
  'saveChatUserInfo',
  'getMyFriends',
  'getMyGroups',
  'deleteFriend',
  'exitGroup',
  'removeUserFromGroup',
  'dismissGroup',
  'friendMessage',
  'groupMessage',
  'saveGroupInfo',
  'createGroup',
  'applyRelation',
  'confirmApplyRelation',
  'transferGroupOwner',
  'inviteFriendToGroup',
  'disabledUserMessage',
  'enabledUserMessage',
  'setGroupAdmins',
  'saveFriendRemark',
  'revokeMessage',
  'deleteOutlineMessage',
  'receiveOutlineMessage',
  'receiveOutlineMessageCount',
  'autoAddGroup',
] as const;

/** The commands of the server. A command's number is its index. */
export const message2ClientCmds = [
  'heartbeat',
  'debug',
  'info',
  'error',
  'chatUserInfo',
  'myFriends',
  'updateFriend',
  'myGroups',
  'updateGroup',
  'removeGroup',
  'friendMessage',
  'groupMessage',
  'removeFriend',
  'updateNeedHandleApplyCount',
  'updateConfig',
  'sessionExpire',
  'revokeMessage',
  'initChatData',
  'outlineMessageCount',
  'retryCmd',
  'deleteGroupUserMessage',
  'lotteryExpectOpened',
  'lotteryLongDragonReleased',
] as const;

export type Message2ServerCmd = (typeof message2ServerCmds)[number];
export type Message2ClientCmd = (typeof message2ClientCmds)[number];

interface Member {
  readonly chatId: string;
  readonly groupId: string;
}

/** The data of each command. Commands that aren't listed have none. */
export interface CommandData {
  heartbeat: { readonly operatingSystem: string };
  /** One field at a time. `messageVideoSet` is the JSON text of a `MessageVideoSet`. */
  saveChatUserInfo: Partial<
    Readonly<Record<'nickName' | 'avatar' | 'chatAccount' | 'messageVideoSet', string>>
  >;
  /** The friend's chat id. */
  deleteFriend: string;
  /** The group's id. */
  exitGroup: string;
  removeUserFromGroup: Member;
  /** The group's id. */
  dismissGroup: string;
  friendMessage: Readonly<Record<'uuid' | 'relationId' | 'messageType' | 'messageContent', string>>;
  groupMessage: Readonly<Record<'uuid' | 'groupId' | 'messageType' | 'messageContent', string>> & {
    readonly atChatIds: readonly string[] | null;
  };
  /** One field at a time, or all six amounts. null leaves an amount unchanged. */
  saveGroupInfo: { readonly groupId: string } & (
    | Partial<Readonly<Record<'avatar' | 'groupName' | 'brief' | 'noticeJson', string>>>
    | { readonly disabledMessage: boolean }
    | GroupPacketRanges
  );
  createGroup: Readonly<Record<'avatar' | 'groupName' | 'brief', string>> & {
    readonly userIds: readonly string[];
  };
  applyRelation: Conversation;
  confirmApplyRelation: { readonly applyId: string | number; readonly state: 'agree' | 'refuse' };
  transferGroupOwner: { readonly groupId: string; readonly newOwnerId: string };
  inviteFriendToGroup: { readonly groupId: string; readonly friendIds: readonly string[] };
  disabledUserMessage: Member;
  enabledUserMessage: Member;
  setGroupAdmins: { readonly groupId: string; readonly groupAdmins: readonly string[] };
  saveFriendRemark: { readonly friendId: string; readonly relationRemark: string };
  revokeMessage: Conversation & { readonly messageId: string };
  /** Confirms that a message has been stored, so that the server can delete it. */
  deleteOutlineMessage: {
    readonly cmd: 'friendMessage' | 'groupMessage' | 'revokeMessage' | 'deleteGroupUserMessage';
    readonly uuid: string;
    readonly timeline: number;
  };
}

export type DataOf<Cmd extends Message2ServerCmd> = Cmd extends keyof CommandData
  ? [data: CommandData[Cmd]]
  : [];
