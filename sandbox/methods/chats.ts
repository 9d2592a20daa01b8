/*
 * Answers chat requests about members, groups, applications, pictures and transfers of money. Each
 * method gets the chat and the caller's own member, me, from chatMember, makes its checks and
 * leaves the work to a part of the chat. Results are turned into answers by the describe
 * functions, after any change has been made.
 */
import { describeApplication } from '../chat/Applications';
import { chatMember } from '../chat/chatMember';
import { describeGroup } from '../chat/Groups';
import { describeMember } from '../chat/Members';
import { checkMayPlay, checkPayer } from '../chat/money/checkPayer';
import { describeTransfer } from '../chat/money/Transfers';
import { Refusal } from '../protocol/Refusal';
import { readAmount } from '../state/money';
import type { Methods } from './method';
import { paginate } from './paginate';

/**
 * Narrows the text to the two literal types, so callers can pass the result on without a cast.
 */
const readRelationType = (text: string) => {
  if (text !== 'friend' && text !== 'group')
    throw new Refusal('invalid_parameter', `参数错误：${text}`);
  return text;
};

export const chatMethods: Methods = {
  'chat.find.apply.friend.info': chatMember(['kw'], ({ params, chat }) => {
    // The switch is checked before any lookup. The keyword is then tried as a chat account first
    // and goes to members.find only when that gives nothing.
    chat.checkSwitch('allowUserAddFriend');
    return describeMember(
      chat.members.findByChatAccount(params.kw) ?? chat.members.find(params.kw),
    );
  }),

  'chat.get.group.info': chatMember(['groupId'], ({ params, chat }) => {
    // This looks the group up without me, so only the switch limits it, while the list of its
    // users goes through findPlace with the caller.
    chat.checkSwitch('allowUserApplyGroup');
    return describeGroup(chat.groups.find(params.groupId));
  }),

  'chat.get.group.users': chatMember(['groupId'], ({ params, chat, me }) =>
    chat.findPlace(me, 'group', params.groupId).members.map(describeMember),
  ),

  'chat.check.relation': chatMember(
    ['chatId', 'relationId', 'relationType'],
    ({ params: { chatId, relationId, relationType }, chat, me }) => {
      // The answers below are worked out for me, so the id in the request has to be the caller's.
      if (chatId !== me.id) throw new Refusal('invalid_parameter', '只能查询自己的关系');
      // Other texts have already thrown in readRelationType, so the second branch means a group.
      return readRelationType(relationType) === 'friend'
        ? { isFriendEachOther: chat.friends.has(me, chat.members.find(relationId)) }
        : { inGroup: chat.groups.find(relationId).members.includes(me) };
    },
  ),

  'chat.find.apply.record.page': chatMember(
    ['currentPage', 'pageSize', 'requestType'],
    ({ params, chat, me }) =>
      paginate(
        chat.applications.list(me, readRelationType(params.requestType)),
        params,
        (application) => describeApplication(application, me),
      ),
  ),

  'chat.upload.chat.images': chatMember(['base64File'], ({ params, chat }) =>
    chat.pictures.save(params.base64File),
  ),

  'chat.transfer.money': chatMember(
    ['toChatId', 'transferMoney', 'withdrawPassword', 'googleCode'],
    ({ params, state, account, chat, me }) => {
      // All checks stand before the send. checkPayer gets the whole params, which hold the
      // withdrawal password and the dynamic code.
      checkMayPlay(account);
      checkPayer(state, account, params);
      // The result isn't used: the call matters only by throwing when the receiver isn't a friend
      // of the caller.
      chat.friends.find(me, params.toChatId);
      const to = chat.members.find(params.toChatId);
      return describeTransfer(chat.transfers.send(me, to, readAmount(params.transferMoney)));
    },
  ),

  'chat.find.transfer.money': chatMember(['transferMoneyId'], ({ params, chat, me }) =>
    describeTransfer(chat.transfers.find(me, params.transferMoneyId)),
  ),

  'chat.receive.transfer.money': chatMember(['transferMoneyId'], ({ params, chat, me }) => {
    // The lookup takes me as well as the id, so it is made for the caller. The same object is
    // described after receive, which must therefore update it in place for the answer to show the
    // new state.
    const transfer = chat.transfers.find(me, params.transferMoneyId);
    chat.transfers.receive(transfer, me);
    return describeTransfer(transfer);
  }),

  'chat.back.transfer.money': chatMember(['transferMoneyId'], ({ params, chat, me }) => {
    // Follows the same order as receiving: find for the caller, change, then describe.
    const transfer = chat.transfers.find(me, params.transferMoneyId);
    chat.transfers.sendBack(transfer, me);
    return describeTransfer(transfer);
  }),
};
