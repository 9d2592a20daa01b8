import { debugLog } from '../../device/debugLog';
import { wait } from '../../device/timing';
import { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { type Json, parseJson } from '../../domain/json/parseJson';
import { asList, asMap, readInteger } from '../../domain/json/read';
import type { Message2ClientCmd } from '../../server/sockets/commands';
import type { SocketHandler } from '../../server/sockets/WsManagerUtils';
import { eventBus } from '../../store/eventBus';
import { ChatNoteEvent, HttpErrorEvent } from '../../store/events/NoteEvents';
import { RefreshChatMyFriendsAction } from '../../store/slices/chatMyFriends';
import { RefreshChatMyGroupsAction } from '../../store/slices/chatMyGroups';
import { RefreshChatUserInfoAction } from '../../store/slices/chatUserInfo';
import { RefreshNeedHandleApplyCountAction } from '../../store/slices/needHandleApplyCount';
import { store } from '../../store/store';
import { getChatLogin } from './chatLogin';
import type { incomingMessages } from './incomingMessages';
import { sendCommand } from './sendCommand';
import { withMessages } from './withMessages';

/** Reads a list and stores all readable items in one step. */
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
 * Requests the member's data when the channel is ready. After a reconnect the old data stays until the answers
 * arrive, so that an open conversation keeps its friend or group.
 */
const initChatData = () => {
  if (!store.getState().chatUserInfo) {
    clearGroups();
    clearFriends();
  }
  for (const cmd of ['getChatUserInfo', 'getMyFriends', 'getMyGroups'] as const) sendCommand(cmd);
  // Otherwise, messages from the time without a connection could arrive a minute late.
  getChatLogin()?.send('receiveOutlineMessageCount');
};

const showNote = (text: string) => eventBus.post(new ChatNoteEvent(text));
const showError = (text: string) => eventBus.post(new ChatNoteEvent(text, true));

/** Long enough for news from another tab. */
const TAB_NOTICE_MS = 500;

/** The login is in use on another device, unless the member has logged out in another tab. */
const expireSession = async () => {
  const login = getChatLogin();
  // In a tab that was frozen, the news of that logout can arrive after this command.
  await wait(TAB_NOTICE_MS);
  if (login?.signal.aborted) return;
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

/** Forwards a command about messages, unless the login ends first. */
const forward =
  (cmd: keyof typeof incomingMessages) =>
  (text: string): void => {
    const login = getChatLogin();
    if (login) withMessages(login, (code) => code[cmd](login, text));
  };

const removeFriend = forward('removeFriend');
const removeGroup = forward('removeGroup');

/** Stores the profile, relations and counts from the chat channel, and forwards its messages. */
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
  }),
  updateGroup(text) {
    const chatGroupInfo = ChatGroupInfo.fromJson(parseJson(text));
    store.dispatch(RefreshChatMyGroupsAction({ chatGroupInfo }));
  },
  removeGroup(removeId) {
    store.dispatch(RefreshChatMyGroupsAction({ removeId }));
    removeGroup(removeId);
  },
  friendMessage: forward('friendMessage'),
  groupMessage: forward('groupMessage'),
  revokeMessage: forward('revokeMessage'),
  deleteGroupUserMessage: forward('deleteGroupUserMessage'),
  updateNeedHandleApplyCount: updateApplyCounts,
  outlineMessageCount(text) {
    if (/^\d+$/.test(text)) getChatLogin()?.takeKeptCount(Number(text));
  },
};

export const chatWsHandler: SocketHandler = {
  invokeMethod: (cmd, text) => reactions[cmd]?.(text),
};
