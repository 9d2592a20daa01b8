/*
 * Serves notices, banners, activities and the account's messages. The first three come from fixed
 * lists or a count, and their ids are positions starting at 1, so a change of order changes the
 * ids. Messages are listed anew for the account and the current time on each call, while the ids
 * already read are kept in the account's readMessages, which the detail and read-all methods add
 * to.
 */
import { bannerCount } from '../pictures/drawBanner';
import { Refusal } from '../protocol/Refusal';
import { listMessages } from '../records/listMessages';
import type { Account } from '../state/Accounts';
import { formatDay } from '../state/dates';
import { type Methods, member, open } from './method';
import { paginate } from './paginate';

const DAY = 86_400_000;

/**
 * The contents mix plain text, HTML and text with line breaks. The line breaks inside the template
 * literal are part of the notice, so its lines must not be indented.
 */
const notices = [
  [
    '欢迎来到汀语',
    '这里的一切都是演示数据，余额只用于体验，请放心试玩。可以用账号linxia、密码Play2027登录，也可以注册新账号。',
  ],
  [
    '开奖节奏说明',
    '<p>各彩种的开奖时间：</p><ul><li><b>分分系列</b>每分钟一次</li><li><b>五分系列</b>每五分钟一次</li><li><b>低频彩种</b>每晚一次</li></ul>',
  ],
  [
    '理性娱乐',
    `请合理安排时间，把游戏当作消遣。

开始之前先想好今天玩多久、用多少余额，到了就停下来。
不要在疲劳、饮酒或者心情不好的时候继续投注。
不要为了追回已经输掉的余额加大投注。
每一期的开奖结果都是独立的，前面开过什么号码，不影响后面的结果。
和家人朋友多聊聊，也给自己留出运动和睡觉的时间。

如需休息，可以联系在线客服暂时关闭账号。未满18周岁请勿参与。`,
  ],
] as const;

/**
 * The position also picks the picture: the first activity uses 1.svg, so a new entry needs a
 * picture with the next number.
 */
export const activities = [
  ['新手指引', '三步了解如何选号、投注和查看开奖。'],
  ['每日签到', '每天签到一次，领取体验礼金。'],
  ['好友同乐', '邀请好友一起聊天，一起看开奖。'],
] as const;

/**
 * The short description is the first line of the text, or null if that line is empty. Whether it
 * is read comes from the account, not from the message.
 */
const describeMessage = (
  { id, title, textBody, createdTime }: ReturnType<typeof listMessages>[number],
  { readMessages }: Account,
) => ({
  id,
  title,
  desc: textBody.split('\n')[0] || null,
  textBody,
  createdTime,
  isRead: readMessages.has(id) ? { code: 1, descrip: '是' } : { code: 0, descrip: '否' },
});

export const contentMethods: Methods = {
  'get.adv': open(['code'], ({ params, state, origin }) => {
    const date = formatDay(state.clock.now());
    const describe = ([title, content]: readonly [string, string], index: number) => ({
      id: index + 1,
      title,
      content,
      date,
    });
    if (params.code === 'public_notice') return notices.map(describe);
    if (params.code !== 'index_slider')
      throw new Refusal('invalid_parameter', `参数错误：${params.code}`);
    // A banner has the shape of a notice, with no title and the address of its picture as the
    // content. Pictures count from 0 and ids from 1, so id 1 shows 0.svg.
    return Array.from({ length: bannerCount }, (_, index) =>
      describe(['', `${origin}/sandbox/pictures/${index}.svg`], index),
    );
  }),

  'get.activities.list': open([], ({ state, origin }) =>
    activities.map(([title, briefly], index) => ({
      id: index + 1,
      title,
      briefly,
      startTime: state.clock.now() - 30 * DAY,
      endTime: state.clock.now() + 30 * DAY,
      litpic: `${origin}/sandbox/pictures/${index + 1}.svg`,
    })),
  ),

  'get.message': member(['currentPage', 'limit', 'isRead?'], ({ params, state, account }) => {
    const { currentPage, limit, isRead } = params;
    // Y keeps the read messages, another text such as N the unread ones, and a missing value keeps
    // both.
    const shown = listMessages(account, state.clock.now()).filter(
      ({ id }) => !isRead || account.readMessages.has(id) === (isRead === 'Y'),
    );
    // This request calls its page size limit, so it is renamed for paginate.
    return paginate(shown, { currentPage, pageSize: limit }, (message) =>
      describeMessage(message, account),
    );
  }),

  'get.message.detail': member(['id'], ({ params, state, account }) => {
    // Searches only the messages listed for this account. Parameters are text, so the id is
    // compared as text.
    const message = listMessages(account, state.clock.now()).find(
      ({ id }) => String(id) === params.id,
    );
    if (!message) throw new Refusal('invalid_parameter', '消息不存在');
    // Done before describing, so the answer already says the message is read.
    account.readMessages.add(message.id);
    return describeMessage(message, account);
  }),

  'set.all.read.message': member([], ({ state, account }) => {
    // A set holds each id once, so repeating the call changes nothing for messages already read.
    for (const { id } of listMessages(account, state.clock.now())) account.readMessages.add(id);
    return '已全部设为已读';
  }),

  'get.new.message.count': member(
    [],
    ({ state, account }) =>
      listMessages(account, state.clock.now()).filter(({ id }) => !account.readMessages.has(id))
        .length,
  ),
};
