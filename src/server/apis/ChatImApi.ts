/*
 * Sends the chat's requests over HTTP and hands `HttpUtil.call` a reader that turns each answer
 * into a domain value. The calls that make, look up, receive and give back a transfer share
 * `readTransfer`, so their results have the same form. The three that change a transfer also pass
 * `movesMoney`, while the lookup by id does not.
 */
import { ChatApplication } from '../../domain/chat/ChatApplication';
import { ChatGroupInfo } from '../../domain/chat/ChatGroupInfo';
import { ChatTransferMoney } from '../../domain/chat/ChatTransferMoney';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import type { Conversation, RelationType } from '../../domain/chat/Conversation';
import { asListOf, asMap, asText, readSwitch } from '../../domain/json/read';
import { withJson } from '../../domain/json/withJson';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageRequest } from '../../domain/paging/Paginator';
import { HttpUtil } from '../HttpUtil';

/** The answer is forwarded unchanged as the content of a message. */
const readTransfer = withJson(ChatTransferMoney.fromJson);
/**
 * Marks the calls that change a transfer. If such an answer is lost, the server may have executed
 * the call already, so a blind repeat could move the money twice.
 */
const movesMoney = { movesMoney: true };

/** The chat's HTTP calls. Everything else uses the chat channel. */
export const ChatImApi = {
  /** Returns the picture's path on the server. */
  uploadChatImages: (base64File: string) =>
    HttpUtil.call('chat.upload.chat.images', '1.0', { base64File }, asText),

  /** Whether the user is a friend or a member of the group. */
  checkRelation: (chatId: string, { relationId, relationType }: Conversation) =>
    HttpUtil.call('chat.check.relation', '1.0', { chatId, relationId, relationType }, (body) =>
      readSwitch(asMap(body), relationType === 'friend' ? 'isFriendEachOther' : 'inGroup'),
    ),

  findApplyFriendInfo: (kw: string) =>
    HttpUtil.call('chat.find.apply.friend.info', '1.0', { kw }, ChatUserInfo.fromJson),

  // The page fields and `requestType` go out side by side in one object, so a caller cannot leave
  // out the kind of relation.
  findApplyRecordPage: (params: PageRequest & { requestType: RelationType }) =>
    HttpUtil.call(
      'chat.find.apply.record.page',
      '1.0',
      params,
      PageResult.of(ChatApplication.fromJson),
    ),

  getChatGroupInfo: (groupId: string) =>
    HttpUtil.call('chat.get.group.info', '1.0', { groupId }, ChatGroupInfo.fromJson),

  getGroupUsers: (groupId: string) =>
    HttpUtil.call('chat.get.group.users', '1.0', { groupId }, asListOf(ChatUserInfo.fromJson)),

  // All four values are texts, the amount included, so the caller formats the amount before the
  // call.
  chatTransferMoney: (
    params: Record<'toChatId' | 'transferMoney' | 'withdrawPassword' | 'googleCode', string>,
  ) => HttpUtil.call('chat.transfer.money', '1.0', params, readTransfer, movesMoney),

  findTransferMoney: (transferMoneyId: string) =>
    HttpUtil.call('chat.find.transfer.money', '1.0', { transferMoneyId }, readTransfer),

  receiveTransferMoney: (transferMoneyId: string) =>
    HttpUtil.call(
      'chat.receive.transfer.money',
      '1.0',
      { transferMoneyId },
      readTransfer,
      movesMoney,
    ),

  backTransferMoney: (transferMoneyId: string) =>
    HttpUtil.call('chat.back.transfer.money', '1.0', { transferMoneyId }, readTransfer, movesMoney),
};
