/*
 * Works out a member's message list from the registration time and the given time, storing
 * nothing. The ids are given oldest first, before the list is reversed, so a message keeps its id
 * as later ones arrive.
 */
import type { Account } from '../state/Accounts';

const DAY = 86_400_000;

const welcome = [
  ['欢迎加入', '您的账号已经开通，余额可以直接用于体验。祝您玩得开心。'],
  ['安全提醒', '请设置提款密码并绑定动态验证码，让账号更安全。'],
  ['版本更新', '走势图增加了遗漏统计。\n长龙榜可以直接投注。'],
  ['客服时间', '在线客服每天九点到二十四点为您服务。'],
] as const;

const regular = [
  ['系统维护', '今晚三点到三点半进行例行维护，期间无法登录。\n余额和未开奖的注单不受影响。'],
  ['礼金到账', '本周的签到礼金已经转入余额，可以在账户明细中查看。'],
  ['开奖时间调整', '低频彩种从明天起改为每晚九点半开奖。'],
  ['休息一下', '您已经玩了一段时间，记得合理安排时间。'],
  ['登录提醒', ''],
] as const;

/** The platform's messages to a member, newest first: a few at registration, then one every three days. */
export const listMessages = ({ createdTime }: Account, now: number) => {
  const later = Array.from(
    { length: Math.floor((now - createdTime) / (3 * DAY)) },
    (_, index) => regular[index % regular.length] ?? regular[0],
  );
  // The welcome messages (index 0 to 3) get the registration time itself; index 4 gives 5 - 4 = 1,
  // so three days later.
  return [...welcome, ...later]
    .map(([title, textBody], index) => ({
      id: index + 1,
      title,
      textBody,
      createdTime: createdTime + Math.max(0, index + 1 - welcome.length) * 3 * DAY,
    }))
    .reverse();
};
