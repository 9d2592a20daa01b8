/*
 * Fills a new sandbox's chat with people, friendships, groups, messages and open requests, so that
 * its features can be tried at once. Three accounts that must already exist get a shared past, and
 * three simulated members are registered alongside them. Friendships and groups come first,
 * because the messages and the red packet are placed in them. A hook left on the chat then gives a
 * later newcomer a friend, a group, a pending application and two greetings.
 */
import { readSelection } from '../betting/readSelection';
import { drawDigits } from '../pictures/drawDigits';
import type { Accounts } from '../state/Accounts';
import type { Clock } from '../state/Clock';
import type { Draws } from '../state/Draws';
import { decimal } from '../state/money';
import type { Chat } from './Chat';
import type { Member } from './Members';
import type { Place } from './Messages';
import { describePacket } from './money/RedPacket';
import { thunderQuantity } from './money/RedPackets';
import { Person } from './Person';

interface Server {
  readonly clock: Clock;
  readonly accounts: Accounts;
  readonly draws: Draws;
  readonly chat: Chat;
}

const people = [
  ['xiaoman', '小满', 'user/12.png'],
  ['azhe', '阿哲', 'user/7.png'],
  ['laozhou', '老周', 'user/23.png'],
] as const;

/** Adds the simulated members. Nobody can log in as one of them. */
const bringPeople = ({ accounts, chat }: Server) => {
  const members = people.map(([name, nickName, avatar]) => {
    // Money is counted in thousandths of a yuan, so this is 10,000 yuan.
    const profile = { isSeed: true, balance: 10_000_000 };
    const member = chat.members.of(accounts.register(name, crypto.randomUUID(), profile));
    return Object.assign(member, { nickName, avatar });
  });
  // Runs only after all three members exist, as each Person is given the whole list.
  for (const member of members) new Person(chat, member, members);
  return members as [Member, Member, Member];
};

/** A shared bet that others can follow until the end of the day's draw. */
const writeSharedOrder = ({ draws }: Server) => {
  const lottery = draws.findLottery(1025);
  const draw = draws.findCurrent(lottery);
  const texts = {
    playMode: '定位胆-定位胆',
    subPlayModeCode: 'dwd_dwd',
    content: '3,8||',
    returnRatio: 0,
  };
  // Total and count below are taken from the parsed bets, so they follow a changed content: at
  // 2000 a bet, two bets make 4000.
  const { bets, odds, rows } = readSelection(lottery, texts, draw.betStartTime);
  return JSON.stringify({
    lotteryName: lottery.name,
    lotteryId: lottery.id,
    expect: draw.expect,
    bettingContentDetail: rows,
    bettingContent: texts.content,
    totalMoney: decimal(2000 * bets.length),
    unitMoney: decimal(2000),
    totalCount: bets.length,
    playMode: texts.playMode,
    subPlayModeCode: texts.subPlayModeCode,
    returnRatio: texts.returnRatio,
    userBonus: [...new Set(odds)].join(),
  });
};

/** Friends, groups, pending applications and unread messages at the start. */
export const seedChat = (server: Server) => {
  const { accounts, chat, clock } = server;
  // Needs these accounts registered beforehand; a missing one stops the seeding with an error. The
  // cast to three members holds only while three names are listed.
  const [linxia, shenyu, zhouning] = ['linxia', 'shenyu', 'zhouning'].map((name) => {
    const account = accounts.find(name);
    if (!account) throw new Error(`${name} is missing`);
    return chat.members.of(account);
  }) as [Member, Member, Member];
  const [xiaoman, azhe, laozhou] = bringPeople(server);

  const friendship = chat.friends.add(linxia, shenyu);
  chat.friends.add(linxia, zhouning);
  chat.friends.add(shenyu, zhouning);
  const party = chat.groups.found(
    { owner: linxia, name: '周末茶会', avatar: 'group/text/3.png', brief: '喝茶聊天' },
    [shenyu, zhouning],
  );
  party.admins.add(shenyu);
  const teaHouse = chat.groups.found(
    {
      owner: laozhou,
      name: '新人茶馆',
      avatar: 'group/text/8.png',
      brief: '新来的朋友先在这里坐坐',
    },
    [xiaoman, azhe, linxia],
  );
  // The rights test relies on this order: it expects the first id to belong to xiaoman's
  // application to linxia.
  chat.applications.add({ applicant: xiaoman, friend: linxia });
  chat.applications.add({ applicant: azhe, group: party });

  // Sent before the history is written, because the redPacket message below carries this packet's
  // description.
  const packet = chat.packets.send({
    kind: 'thunder',
    place: party,
    sender: shenyu,
    total: 20_000,
    quantity: thunderQuantity,
    thunderNum: 7,
    expireTimeSecond: 3600,
  });
  const history: readonly (readonly [Place, Member, string, string])[] = [
    [friendship, shenyu, 'text', '周末有空吗？'],
    [friendship, linxia, 'text', '有空，去喝茶？'],
    [friendship, shenyu, 'gif', 'mushroom/3.gif'],
    [party, linxia, 'text', '周六下午三点，老地方见。'],
    [party, zhouning, 'text', '好的，我带点心。'],
    [party, zhouning, 'image', chat.pictures.save(drawDigits('1500'))],
    [party, shenyu, 'shareOrder', writeSharedOrder(server)],
    [party, shenyu, 'redPacket', JSON.stringify(describePacket(packet))],
    [friendship, shenyu, 'text', '那就这么说定了。'],
  ];
  const minute = 60_000;
  for (const [index, [place, from, messageType, messageContent]] of history.entries()) {
    // Spaces the messages a minute apart and all in the past: of nine, the first is dated 9
    // minutes ago and the last 1 minute ago.
    const timeline = clock.now() - (history.length - index) * minute;
    chat.messages.announce({ place, from, messageType, messageContent, timeline });
  }

  // The friendship is made first, since it is the place where xiaoman's greeting goes; likewise
  // the member joins the tea house before being welcomed there.
  chat.onNewcomer = (member) => {
    const place = chat.friends.add(member, xiaoman);
    chat.groups.join(teaHouse, member);
    chat.applications.add({ applicant: azhe, friend: member });
    const say = (from: Member, where: Place, messageContent: string) =>
      chat.messages.say({ place: where, from, messageType: 'text', messageContent });
    say(xiaoman, place, '你好，我是小满！有什么想聊的，直接发给我。');
    say(laozhou, teaHouse, `欢迎${member.nickName}来喝茶！`);
  };
};
