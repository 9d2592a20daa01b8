/*
 * Reports a member's red packets: a list with pages, the shares of one packet, and totals for a
 * period. `readPart` reduces a packet to one account's view of it, and `listParts` collects these
 * views for one kind. The list describes them, the report adds them up, so both follow the same
 * rules for amounts. Packets are only read here, not changed.
 */
import { packetTypes } from '../chat/money/RedPacket';
import type { Packet } from '../records/Packets';
import type { Account } from '../state/Accounts';
import { isBetween } from '../state/dates';
import { decimal } from '../state/money';
import type { State } from '../state/State';
import { type Methods, member } from './method';
import { paginate } from './paginate';

/** An account's part in a red packet, in thousandths of a 元. */
const readPart = (packet: Packet, { name }: Account) => {
  const isSender = packet.sender === name;
  // A sender can have a share too; then `taken` comes from the share, but the time is that of
  // sending.
  const share = packet.shares.find((candidate) => candidate.name === name);
  const sum = (key: 'money' | 'result') =>
    packet.shares.reduce((total, each) => total + each[key], 0);
  // The sender gets back what nobody took: a total of 10,000 with 6,000 taken leaves 4,000. The
  // sender's result mirrors the shares: results of -3,000 together give +3,000. Subtracting from 0
  // avoids a negative zero when they cancel out. An account that neither sent nor took gets zeros
  // and `isPart` false, which `listParts` sorts out.
  return {
    packet,
    name,
    isSender,
    time: isSender ? packet.time : (share?.time ?? 0),
    taken: share?.money ?? 0,
    // In cattle packets, the shares aren't paid out.
    back: isSender && packet.kind !== 'cattle' ? packet.total - sum('money') : 0,
    result: isSender ? 0 - sum('result') : (share?.result ?? 0),
    isPart: isSender || share !== undefined,
  };
};
type Part = ReturnType<typeof readPart>;

/** Lists an account's red packets of one kind, newest first. */
const listParts = (state: State, account: Account, kind: string) =>
  state.packets
    .list()
    .filter((packet) => packet.kind === kind)
    .map((packet) => readPart(packet, account))
    .filter(({ isPart }) => isPart);

/**
 * Amounts of 0 are omitted, because spreading 0 or `false` adds no members. The received amount is
 * written under two names with the same value.
 */
const describePart = ({ packet, name, isSender, time, taken, back, result }: Part) => ({
  id: packet.id,
  packetType: packetTypes[packet.kind],
  remark: packet.remark,
  isSender: isSender ? 1 : 0,
  totalMoney: decimal(packet.total),
  quantity: packet.quantity,
  createdTime: packet.time,
  receiveTime: time,
  userName: name,
  ...(packet.kind === 'thunder' && { thunderNum: packet.thunderNum }),
  ...(taken && { receivedMoney: decimal(taken), receiveMoney: decimal(taken) }),
  ...(back && { backMoney: decimal(back) }),
  // Hitting the thunder number always costs money, so the amount has no sign.
  ...(result && {
    resultMoney: decimal(packet.kind === 'thunder' ? Math.abs(result) : result),
  }),
});

const add = (parts: readonly Part[], read: (part: Part) => number) =>
  parts.reduce((total, part) => total + read(part), 0);

/** The user's own red packets and their totals. */
export const packetRecordMethods: Methods = {
  'find.red.packet.participation.logs': member(
    ['currentPage', 'packetType', 'pageSize?', 'startTime?', 'endTime?', 'queryType?'],
    ({ params, state, account }) => {
      const { packetType, startTime, endTime, currentPage, pageSize } = params;
      // For "brokerage", the invited users' packets are listed instead of the member's own. A
      // packet in which two of them took part then appears twice, once for each.
      const accounts =
        params.queryType === 'brokerage' ? state.commissions.listFriends(account) : [account];
      // Sorting is needed again, even for one account: packets come in their own order, but a
      // receiver's entry carries the time of receiving. An empty `startTime` switches the time
      // filter off.
      const parts = accounts
        .flatMap((user) => listParts(state, user, packetType))
        .filter(({ time }) => !startTime || isBetween(time, startTime, endTime))
        .sort((one, other) => other.time - one.time);
      // A missing optional parameter is an empty text, not undefined, so `||` is needed for the
      // default of 15.
      return paginate(parts, { currentPage, pageSize: pageSize || '15' }, describePart);
    },
  ),

  'find.receive.logs': member(['packetId'], ({ params, state }) => {
    // Parameters are texts, so the id is converted for the comparison. An unknown id gives
    // undefined as the answer.
    const packet = state.packets.list().find(({ id }) => String(id) === params.packetId);
    // Adding eight hours and then reading the UTC text gives the clock time at UTC+8, whatever the
    // server's time zone: 16:30:00 UTC becomes "00:30:00". The mark's member name depends on the
    // kind of packet.
    return packet?.shares.map(({ name, money, time, mark }, index) => ({
      avatar: `user/${index + 1}.png`,
      nickName: name,
      ...(name === packet.sender && { senderString: '庄家' }),
      ...(mark && { [packet.kind === 'cattle' ? 'cattleString' : 'hitThunderString']: mark }),
      receiveMoney: decimal(money),
      receiveTime: new Date(time + 8 * 3_600_000).toISOString().slice(11, 19),
    }));
  }),

  'query.red.packet.report': member(
    ['packetType', 'startDate', 'endDate'],
    ({ params, state, account }) => {
      const parts = listParts(state, account, params.packetType).filter(({ time }) =>
        isBetween(time, params.startDate, params.endDate),
      );
      // Gains and losses are added up separately, part by part: results of 3,000 and -1,000 give
      // 3,000 won and 1,000 lost, not 2,000 won.
      const won = add(parts, ({ result }) => Math.max(0, result));
      const lost = add(parts, ({ result }) => Math.max(0, -result));
      const games = {
        totalWinningMoney: decimal(won),
        totalLossMoney: decimal(lost),
        systemRewardsMoney: decimal(0),
      };
      // For cattle packets only the game's result counts, not the shares.
      if (params.packetType === 'cattle')
        return { totalIncomeMoney: decimal(won - lost), ...games };
      // Only packets that the account sent itself count as spending, each with its full total.
      const sent = add(parts, ({ isSender, packet }) => (isSender ? packet.total : 0));
      const taken = add(parts, (part) => part.taken);
      const back = add(parts, (part) => part.back);
      // What came in minus what went out. A sender of 10,000 who gets 4,000 back and wins 2,000
      // has an income of -4,000. Wins and losses are part of the sum for the other kinds too, but
      // are listed separately only for thunder packets.
      return {
        totalIncomeMoney: decimal(taken + back + won - sent - lost),
        sendPacketMoney: decimal(sent),
        receivePacketMoney: decimal(taken),
        totalReturnMoney: decimal(back),
        ...(params.packetType === 'thunder' && games),
      };
    },
  ),
};
