import { debugLog } from '../../device/debugLog';
import { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { type Json, parseJson } from '../../domain/json/parseJson';
import { asList, asMap, readInteger } from '../../domain/json/read';
import type { Message2ClientCmd } from '../../server/sockets/commands';
import type { SocketHandler } from '../../server/sockets/WsManagerUtils';
import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent } from '../../store/events/ChatEvents';
import { HttpErrorEvent } from '../../store/events/HttpErrorEvent';
import { RefreshChatMyFriendsAction } from '../../store/slices/chatMyFriends';
import { RefreshChatMyGroupsAction } from '../../store/slices/chatMyGroups';
import { RefreshChatOutlineMessageCountAction } from '../../store/slices/chatOutlineMessageCount';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { RefreshNeedHandleApplyCountAction } from '../../store/slices/needHandleApplyCount';
import { store } from '../../store/store';
import { logOut } from '../account/logOut';
import type { incomingMessages } from './incomingMessages';
import { sendCommand } from './sendCommand';
import { withMessages } from './withMessages';

/** Reads a list, which can be long. What can be read is taken over in one step, whatever stands beside it. */
const takeAll =
  <T>(fromJson: (json: Json) => T, takeOver: (all: readonly T[]) => void) =>
  (text: string) => {
    const faults: unknown[] = [];
    const all = asList(parseJson(text)).flatMap((json) => {
      try {
        return [fromJson(json)];
      } catch (error) {
        faults.push(error);
        return [];
      }
    });
    takeOver(all);
    if (faults.length > 0) throw faults[0];
  };

const clearFriends = () => store.dispatch(RefreshChatMyFriendsAction({ clear: true }));
const clearGroups = () => store.dispatch(RefreshChatMyGroupsAction({ clear: true }));

/**
 * The channel is ready, and the server is asked anew. What belongs to the same member stays until it answers, so that an
 * open conversation doesn't lose its friend or group for a moment whenever the connection has been lost.
 */
const initChatData = () => {
  if (!store.getState().chatUserInfo) {
    clearGroups();
    clearFriends();
  }
  for (const cmd of ['getChatUserInfo', 'getMyFriends', 'getMyGroups'] as const) sendCommand(cmd);
};

const showNote = (text: string) => eventBus.post(new ChatNoteEvent(text));
const showError = (text: string) => eventBus.post(new ChatNoteEvent(text, true));

/** The login is in use on another device. */
const expireSession = () => {
  logOut();
  eventBus.post(new HttpErrorEvent('expire_session', '您的账号已在其它设备登录，请勿重复登录'));
};

const updateApplyCounts = (text: string) => {
  const counts = asMap(parseJson(text));
  const friends = readInteger(counts, 'needHandleFriendApplyCount');
  const groups = readInteger(counts, 'needHandleGroupApplyCount');
  store.dispatch(
    RefreshNeedHandleApplyCountAction({
      ...(friends === undefined ? {} : { needHandleFriendApplyCount: friends }),
      ...(groups === undefined ? {} : { needHandleGroupApplyCount: groups }),
    }),
  );
};

/** Hands on what is said of messages, as long as the login lasts that it was said to. */
const tellMessages =
  (cmd: keyof typeof incomingMessages) =>
  (text: string): void => {
    const { authInfo } = store.getState();
    withMessages((code) => {
      if (store.getState().authInfo?.sid === authInfo?.sid) return code[cmd](text);
    });
  };

const listIds = (parties: readonly { readonly id: string }[]) =>
  JSON.stringify(parties.map(({ id }) => id));

const listFriends = tellMessages('listFriends');
const listGroups = tellMessages('listGroups');
const removeFriend = tellMessages('removeFriend');
const removeGroup = tellMessages('removeGroup');

/** Takes over the profile, the relations and the counts of the chat channel, and hands on its messages. */
const reactions: { readonly [Cmd in Message2ClientCmd]?: (text: string) => void } = {
  debug: debugLog,
  info: showNote,
  error: showError,
  initChatData,
  sessionExpire: expireSession,
  chatUserInfo: (text) =>
    void store.dispatch(RefreshChatUserInfoAction(ChatUserInfo.fromJson(parseJson(text)))),
  myFriends: takeAll(ChatUserInfo.fromJson, (chatUserInfos) => {
    clearFriends();
    store.dispatch(RefreshChatMyFriendsAction({ chatUserInfos }));
    listFriends(listIds(chatUserInfos));
  }),
  updateFriend(text) {
    const chatUserInfo = ChatUserInfo.fromJson(parseJson(text));
    store.dispatch(RefreshChatMyFriendsAction({ chatUserInfo }));
  },
  removeFriend(removeId) {
    store.dispatch(RefreshChatMyFriendsAction({ removeId }));
    removeFriend(removeId);
  },
  myGroups: takeAll(ChatGroupInfo.fromJson, (chatGroupInfos) => {
    clearGroups();
    store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfos }));
    listGroups(listIds(chatGroupInfos));
  }),
  updateGroup(text) {
    const chatGroupInfo = ChatGroupInfo.fromJson(parseJson(text));
    store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  },
  removeGroup(removeId) {
    store.dispatch(RefreshChatMyGroupsAction({ removeId }));
    removeGroup(removeId);
  },
  friendMessage: tellMessages('friendMessage'),
  groupMessage: tellMessages('groupMessage'),
  revokeMessage: tellMessages('revokeMessage'),
  deleteGroupUserMessage: tellMessages('deleteGroupUserMessage'),
  updateNeedHandleApplyCount: updateApplyCounts,
  outlineMessageCount(text) {
    if (/^\d+$/.test(text)) store.dispatch(RefreshChatOutlineMessageCountAction(Number(text)));
  },
};

export const chatWsHandler: SocketHandler = {
  invokeMethod: (cmd, text) => reactions[cmd]?.(text),
};
