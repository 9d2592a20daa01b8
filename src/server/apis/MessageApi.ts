/*
 * Lists messages by page, fetches one by its id, marks them all as read and counts the new ones.
 */
import { Message } from '../../domain/content/Message';
import { asTolerantInteger } from '../../domain/json/read';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

export const MessageApi = {
  /** Returns all messages if `isRead` is omitted. */
  getMessages: (params: { currentPage: PageNumber; limit: number; isRead?: 'Y' | 'N' }) =>
    HttpUtil.call('get.message', '1.0', params, PageResult.of(Message.fromJson)),

  // Uses the same reader as the list's entries, so a message has the same type whichever call it
  // came from.
  getMessageDetail: (id: string) =>
    HttpUtil.call('get.message.detail', '1.0', { id }, Message.fromJson),

  setAllRead: () => HttpUtil.call('set.all.read.message', '1.0', {}, readNotice),

  getNewMessageCount: () => HttpUtil.call('get.new.message.count', '1.0', {}, asTolerantInteger),
};
