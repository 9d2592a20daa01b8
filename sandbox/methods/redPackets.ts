/*
 * Sends, opens and describes red packets for chat members. Sending reads the kind, checks the
 * account and the place, and then passes one request to chat.packets. The other methods look a
 * packet up with findFor on behalf of the asking member before they describe or open it. The read
 * helpers throw a Refusal on bad text, which happens before send is called.
 */
import { checkMaySpeak } from '../chat/Chat';
import { chatMember } from '../chat/chatMember';
import { checkMayPlay, checkPayer } from '../chat/money/checkPayer';
import { findMarks } from '../chat/money/packetGames';
import {
  describePacket,
  describeReceipt,
  type Grab,
  isPacketKind,
  type RedPacket,
} from '../chat/money/RedPacket';
import { thunderQuantity } from '../chat/money/RedPackets';
import { Refusal } from '../protocol/Refusal';
import { formatMoment } from '../state/dates';
import { decimal, money, readAmount } from '../state/money';
import { type Methods, readCount } from './method';

const readKind = (text: string) => {
  if (!isPacketKind(text)) throw new Refusal('invalid_parameter', `参数错误：${text}`);
  return text;
};

const readThunderNumber = (text: string) => {
  // Exactly one digit: '7' gives 7, while '07' and '10' are refused.
  if (!/^\d$/.test(text)) throw new Refusal('invalid_parameter', '雷数只能是0－9的数字');
  return Number(text);
};

const readLifetime = (text: string) => {
  const seconds = readCount(text);
  // One minute to one day, both ends included: 60 and 86400 pass, 59 and 86401 are refused.
  if (seconds < 60 || seconds > 86_400) throw new Refusal('invalid_parameter', '领取时间错误');
  return seconds;
};

const describeGrab = (packet: RedPacket, grab: Grab) => ({
  id: grab.member.id,
  nickName: grab.member.nickName,
  avatar: grab.member.avatar,
  receiveMoney: decimal(grab.money),
  receiveTime: formatMoment(grab.time),
  ...findMarks(packet, grab),
});

/**
 * An empty list adds up to 0, the total of a packet that nobody has opened yet.
 */
const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

export const redPacketMethods: Methods = {
  'save.red.packet': chatMember(
    [
      'totalMoney',
      'packetType',
      'relationType',
      'relationId',
      'quantity?',
      'thunderNum?',
      'remark?',
      'expireTimeSecond?',
      'withdrawPassword?',
      'googleCode?',
    ],
    ({ params, state, account, chat, me }) => {
      // Read first because the kind decides on the payer check and on the quantity below.
      const kind = readKind(params.packetType);
      checkMayPlay(account);
      if (kind === 'normal') checkPayer(state, account, params);
      const place = chat.findPlace(me, params.relationType, params.relationId);
      // A muted member could pay for the packet, but not deliver it.
      checkMaySpeak(me, place);
      // A thunder packet takes its fixed quantity and ignores the requested one. An absent
      // thunderNum or expireTimeSecond adds no key at all, but the text '0' is not empty and still
      // becomes thunder number 0. The remark is cut to 20 characters instead of being refused.
      const packet = chat.packets.send({
        kind,
        place,
        sender: me,
        total: readAmount(params.totalMoney),
        quantity: kind === 'thunder' ? thunderQuantity : readCount(params.quantity),
        remark: params.remark.slice(0, 20),
        ...(params.thunderNum && { thunderNum: readThunderNumber(params.thunderNum) }),
        ...(params.expireTimeSecond && { expireTimeSecond: readLifetime(params.expireTimeSecond) }),
      });
      return describePacket(packet);
    },
  ),

  'check.receive.state': chatMember(['packetId'], ({ params, chat, me }) => ({
    ...describeReceipt(chat.packets.findFor(me, params.packetId), me),
    needCaptcha: false,
  })),

  'receive.red.packet': chatMember(
    ['packetId', 'captcha', 'token'],
    ({ params, account, chat, me }) => {
      checkMayPlay(account);
      return money(chat.packets.open(chat.packets.findFor(me, params.packetId), me));
    },
  ),

  'find.red.packet.info.detail': chatMember(['packetId'], ({ params, chat, me }) => {
    const packet = chat.packets.findFor(me, params.packetId);
    // toSorted copies, so packet.grabs keeps its order for listData. The sort is stable: of the
    // amounts 5, 8 and 8, the first 8 is the best.
    const [best] = packet.grabs.toSorted((one, other) => other.money - one.money);
    // The best member is named only once the packet is over; until then, or without grabs,
    // receivedMaxId is empty.
    return {
      packetInfo: describePacket(packet),
      ...describeReceipt(packet, me),
      listData: packet.grabs.map((grab) => describeGrab(packet, grab)),
      totalReceivedMoney: money(sum(packet.grabs.map((grab) => grab.money))),
      receivedMaxId: packet.isOver && best ? best.member.id : '',
      totalReceivedQuantity: packet.grabs.length,
    };
  }),
};
