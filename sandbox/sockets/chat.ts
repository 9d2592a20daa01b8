/*
 * Answers chat commands with fixed or account-derived data and keeps no state of its own.
 * greetChat sends three frames unasked, while answerChat looks a command up in a table whose
 * handlers reply through the caller's tell. Friends and groups both come from the same list of
 * seed accounts, so any other account gets empty lists for both.
 */
import type { Json } from '../../src/domain/json/parseJson';
import type { Message2ServerCmd } from '../../src/server/sockets/commands';
import type { Account } from '../state/Accounts';
import type { State } from '../state/State';
import type { Tell } from './Channels';

interface ChatCall {
  readonly cmd: Message2ServerCmd | undefined;
  readonly text: string;
  readonly tell: Tell;
  readonly account: Account;
  readonly state: State;
}

/**
 * Account 1002 becomes '1000001002'. Distinct account ids give distinct chat ids.
 */
const findChatId = (account: Account) => String(1_000_000_000 + account.id);

const describeUser = (account: Account): Json => ({
  id: findChatId(account),
  uid: account.id,
  nickName: account.name,
  chatAccount: '',
  avatar: 'user/1.png',
  online: account.sessionId !== '',
  vipLevelNum: 1,
  messageVideoSet: '{"isOpen":true,"disableFriends":[],"openGroups":[]}',
});

/** Those who were there from the start know each other and share a group. */
const listCompany = (account: Account, state: State) =>
  account.isSeed ? [...state.accounts.all].filter(({ isSeed }) => isSeed) : [];

const describeGroups = (account: Account, state: State): Json => {
  // The seed account registered first owns the group. It is split off here, so userCount adds it
  // back. An empty company leaves owner undefined and yields no group.
  const [owner, ...others] = listCompany(account, state);
  if (!owner) return [];
  return [
    {
      id: '2000000001',
      name: '周末茶会',
      avatar: 'group/text/3.png',
      ownerId: findChatId(owner),
      ownerUserInfo: describeUser(owner),
      brief: '喝茶聊天',
      createdTime: owner.createdTime,
      userCount: others.length + 1,
      disabledMessage: false,
      disabledMessageUsers: '[]',
      adminUsers: [findChatId(owner)],
    },
  ];
};

/** What a client hears when its channel is ready. */
export const greetChat = (tell: Tell) => {
  tell('initChatData', '');
  tell('outlineMessageCount', 0);
  tell('updateNeedHandleApplyCount', {
    needHandleFriendApplyCount: 0,
    needHandleGroupApplyCount: 0,
  });
};

const answers: Partial<Record<Message2ServerCmd, (call: ChatCall) => void>> = {
  heartbeat: ({ tell }) => tell('heartbeat', 'ok'),
  getChatUserInfo: ({ tell, account }) => tell('chatUserInfo', describeUser(account)),
  getMyFriends: ({ tell, account, state }) =>
    tell(
      'myFriends',
      listCompany(account, state)
        .filter((friend) => friend !== account)
        .map(describeUser),
    ),
  getMyGroups: ({ tell, account, state }) => tell('myGroups', describeGroups(account, state)),
  // The empty handler accepts the command without a reply. Without this entry, the command would
  // be answered with an error.
  receiveOutlineMessage: () => {},
  receiveOutlineMessageCount: ({ tell }) => tell('outlineMessageCount', 0),
};

/** Messages, applications and the care of groups aren't there yet; whoever asks for them is told so. */
export const answerChat = (call: ChatCall) => {
  // An undefined cmd finds no handler either and gets the error reply.
  const answer = call.cmd && answers[call.cmd];
  if (answer) answer(call);
  else call.tell('error', `暂不支持：${call.cmd}`);
};
