/*
 * Checks how the chat records read JSON that is incomplete, oddly typed or far too long, and how
 * contacts, phrases and emoji are offered. Most cases pass a small object to a fromJson and
 * compare the result, so they also fix which fields fall back to a default and which make the read
 * throw. The notice case goes both ways, from lists to text and back. The last cases guard fixed
 * tables by their counts.
 */
import { describe, expect, it } from 'vitest';
import { DailyWinner } from '../lottery/DailyWinner';
import { ChatConfig } from './ChatConfig';
import { ChatGroupInfo } from './ChatGroupInfo';
import { ChatGroupNotice } from './ChatGroupNotice';
import { ChatImData } from './ChatImData';
import { GroupMessage } from './ChatMessage';
import { ChatUserInfo } from './ChatUserInfo';
import { emojiCodePoints } from './emojiCodePoints';
import { orderFriends } from './orderContacts';
import { RedPacketConfig } from './RedPacketConfig';
import { RedPacketReceiveLog } from './RedPacketReceiveLog';
import { RedPacketRecord } from './RedPacketRecord';

/**
 * 60 characters, ten more than a shown name keeps, so a cut name is the first 50 and an ellipsis.
 */
const endless = '河'.repeat(60);

describe('chat records', () => {
  it('reads a user whose settings are JSON text within the text', () => {
    const user = ChatUserInfo.fromJson({
      id: '1000000001',
      chatAccount: '',
      nickName: '小江',
      remarkName: '',
      messageVideoSet: '{"isOpen":false,"openGroups":["7"]}',
    });
    // The empty chatAccount gives way to the id, because the reader falls back on an empty text as
    // well as on a missing one.
    expect(user.chatAccount).toBe('1000000001');
    expect(ChatUserInfo.getDtailName(user)).toBe('小江');
    // disableFriends is absent from the inner text and takes its own default, without discarding
    // the two settings that were given.
    expect(user.messageVideoSet).toEqual({ isOpen: false, disableFriends: [], openGroups: ['7'] });
  });

  it('removes characters from names that would reverse the sentence around them', () => {
    // The three escapes are direction controls and must vanish. The invisible joiners inside the
    // family emoji must stay, or it would fall apart into three people.
    const user = ChatUserInfo.fromJson({ id: '1', nickName: '\u202e小\u2067江👨‍👩‍👧\u200f' });
    expect(user.nickName).toBe('小江👨‍👩‍👧');
  });

  it('keeps a long remark name whole, and shows its beginning', () => {
    const user = ChatUserInfo.fromJson({ id: '1', remarkName: endless });
    // The stored remark stays whole so that editing it loses nothing; only getDtailName cuts it.
    expect(user.remarkName).toBe(endless);
    expect(ChatUserInfo.getDtailName(user)).toBe(`${'河'.repeat(50)}…`);
  });

  // Each row goes through a different record, so a record that stops cutting its name fails under
  // its own title.
  it.each([
    ['a group', ChatGroupInfo.fromJson({ id: '7', createdTime: 1, name: endless }).name],
    ['the sender', GroupMessage.fromJson({ timeline: 1, fromNickName: endless }).fromNickName],
    ['a red packet', RedPacketRecord.fromJson({ remark: endless }).remark],
    ['a receiver', RedPacketReceiveLog.fromJson({ nickName: endless }).nickName],
    ['a winner', DailyWinner.fromJson({ nickName: endless }).nickName],
  ])('cuts what a member has written as the name of %s', (_, name) => {
    expect(name).toBe(`${'河'.repeat(50)}…`);
  });

  it('reads a group and names the field that it cannot read', () => {
    const group = { id: '7', createdTime: 1, disabledMessageUsers: '["3"]', adminUsers: ['4'] };
    const read = ChatGroupInfo.fromJson(group);
    expect(read.disabledMessage).toBeUndefined();
    expect(read.disabledMessageUsers).toEqual(['3']);
    // A broken text, a list in place of an object, and a number in place of a text: each costs
    // only the notice. toEqual ignores undefined properties, so the result equals the group read
    // without one.
    for (const noticeJson of ['{', '[]', '{"listNoticeTexts":[1]}'])
      expect(ChatGroupInfo.fromJson({ ...group, noticeJson })).toEqual(read);
    expect(() => ChatGroupInfo.fromJson({ id: '7' })).toThrow('createdTime');
  });

  it('keeps users, groups and messages although a member has written odd values into them', () => {
    // Each value is wrong in its own way, down to a plain object where JSON text is expected. One
    // bad entry replaces the whole setting with the initial one.
    for (const messageVideoSet of ['', '{', 'null', '{"isOpen":1}', '{"openGroups":[7]}', {}]) {
      const member = { id: '2', messageVideoSet };
      const { messageVideoSet: initial } = ChatUserInfo.fromJson({ id: '2' });
      expect(ChatUserInfo.fromJson(member).messageVideoSet).toEqual(initial);
      // The same odd user nested as an owner must not make the group unreadable either.
      const group = { id: '7', createdTime: 1, ownerUserInfo: member };
      expect(ChatGroupInfo.fromJson(group).ownerUserInfo?.id).toBe('2');
    }
    // Here only the bad entries are dropped, and '3' survives next to them. A value that isn't a
    // list at all gives an empty list.
    for (const atChatIds of [
      [null, '3', 4],
      ['3', {}],
    ])
      expect(GroupMessage.fromJson({ timeline: 0, atChatIds }).atChatIds).toEqual(['3']);
    expect(GroupMessage.fromJson({ timeline: 0, atChatIds: '3' }).atChatIds).toEqual([]);
  });

  it('reads only the beginning of an endless notice', () => {
    const long = 'a'.repeat(400_000);
    const notice = ChatGroupNotice.fromJson({
      listNoticeTexts: Array(3000).fill(long),
      listLotteries: Array(3000).fill({ shortName: long }),
    });
    expect(notice.listNoticeTexts).toHaveLength(10);
    expect(notice.listLotteries).toHaveLength(10);
    // Ten texts of about 500 characters make some 5,000, which leaves room for the ten shortened
    // lotteries.
    expect(JSON.stringify(notice).length).toBeLessThan(10_000);
    // One letter with 499 combining marks is exactly 500 characters long, so a limit of 500 alone
    // would let it through. The marks themselves have to be reduced.
    const accents = ChatGroupNotice.fromJson({ listNoticeTexts: [`好${'\u05b0'.repeat(499)}`] });
    expect(accents.listNoticeTexts[0]?.length).toBeLessThan(10);
  });

  it('writes the notice of a group with both lists and returns the one to show', () => {
    const write = (...notice: Parameters<typeof ChatGroupNotice.toJsonText>) => {
      const text = ChatGroupNotice.toJsonText(...notice);
      return [text, ChatGroupNotice.getShownKind(ChatGroupNotice.fromJson(JSON.parse(text)))];
    };
    // An empty list is left out of the text, and reading it back gives no kind to show.
    expect(write('text', [], [])).toEqual(['{"noticeType":"text"}', undefined]);
    // The texts are written although lotteries are chosen, so switching the kind doesn't lose
    // them. They aren't shown in place of the empty lottery list.
    expect(write('lottery', ['新', '旧'], [])).toEqual([
      '{"noticeType":"lottery","listNoticeTexts":["新","旧"]}',
      undefined,
    ]);
    // Lotteries are sorted as in the built-in table. Unknown ones are dropped.
    expect(write('lottery', ['新'], [1025, 5, 1033])).toEqual([
      '{"noticeType":"lottery","listNoticeTexts":["新"],"listLotteries":[' +
        '{"shortName":"岚辉快3","id":1033,"code":"ffk3"},' +
        '{"shortName":"福彩3D","id":1025,"code":"fc3d"}]}',
      'lottery',
    ]);
    expect(write('text', ['新'], [1033])[1]).toBe('text');
  });

  it('uses default limits and accepts both forms of an amount', () => {
    // The default of '1' becomes 1000 in cent, so one unit counts as 1000 here.
    expect(RedPacketConfig.fromJson({})).toMatchObject({
      minNormalMoney: { cent: 1000 },
      maxNormalQuantity: 1,
      maxCattleQuantity: 10,
      thunderSettlementBonus: 2,
    });
    const config = RedPacketConfig.fromJson({
      minNormalMoney: { cent: 2500, amount: '2.50' },
      maxNormalMoney: '99.9',
      maxNormalQuantity: '3',
      thunderSettlementBonus: '1.5',
      userGrades: [1, '2'],
    });
    expect(config.minNormalMoney.cent).toBe(2500);
    // 99.9 times 1000 gives 99900.
    expect(config.maxNormalMoney.cent).toBe(99900);
    expect(config).toMatchObject({
      maxNormalQuantity: 3,
      thunderSettlementBonus: 1.5,
      userGrades: ['1', '2'],
    });
    // Counts must arrive as texts of digits: '3' is read above, but the number 3 throws, and the
    // error names the field.
    expect(() => RedPacketConfig.fromJson({ maxNormalQuantity: 3 })).toThrow('maxNormalQuantity');
  });

  it('reads null as a missing switch and rejects a message without a time', () => {
    expect(ChatConfig.fromJson({ isOpenChat: null })).toMatchObject({
      isOpenChat: false,
      timelineUrl: '',
    });
    // A timeline of 0 is a valid time, since only a missing value is rejected. The text '0' throws
    // because it isn't an integer.
    expect(GroupMessage.fromJson({ timeline: 0 })).toMatchObject({
      atChatIds: [],
      fromVipLevelNum: 0,
    });
    expect(() => GroupMessage.fromJson({ timeline: '0' })).toThrow('timeline');
  });
});

it('offers 195 different phrases of one line each', () => {
  const groups = Object.entries(ChatImData.INTEREST_WORDS_MAP);
  // The counts add up to 195, so the set below has that size only if no phrase occurs twice, even
  // across groups.
  expect(groups.map(([code, { words }]) => `${code} ${words.length}`).join()).toBe(
    'bt 12,gx 35,jh 8,lz 16,qh 12,qy 27,qg 8,qz 15,xr 8,zj 13,hb 41',
  );
  const phrases = groups.flatMap(([, { words }]) => words);
  expect(new Set(phrases).size).toBe(195);
  // The dot doesn't match a line break, so the pattern checks the length, 7 to 59, and the single
  // line at once.
  expect(phrases.filter((phrase) => !/^.{7,59}$/.test(phrase))).toEqual([]);
});

it('lists friends who are online first, then by the displayed name, and searches that name', () => {
  const friends = [
    { id: '1', nickName: 'Zoe', online: true },
    { id: '2', nickName: 'ben' },
    { id: '3', nickName: 'Carl', online: true, remarkName: 'Abel' },
  ].map((friend) => ChatUserInfo.fromJson(friend));
  const getInitials = (name: string) => name.toLowerCase();
  const order = (text?: string) => orderFriends(friends, getInitials, text).map(({ id }) => id);
  // The displayed names are Zoe, ben and Abel. Abel and Zoe are online and come first, in that
  // order.
  expect(order()).toEqual(['3', '1', '2']);
  // Case is ignored, so 'BE' finds both Abel and ben.
  expect(order('BE')).toEqual(['3', '2']);
  // Carl is hidden behind the remark name Abel, so searching for the nickname finds nothing.
  expect(order('carl')).toEqual([]);
});

it('offers 165 different emoji of one code point each', () => {
  expect(new Set(emojiCodePoints).size).toBe(165);
  const codes = emojiCodePoints.map((emoji) => emoji.codePointAt(0) ?? 0);
  // The lowest and highest code points catch a stray character outside the expected range.
  expect([Math.min(...codes), Math.max(...codes)]).toEqual([0x2122, 0x1f6c0]);
});
