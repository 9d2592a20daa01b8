import type { Money } from '../money/Money';
import type { RedPacketInfo } from './RedPacketInfo';

interface PacketResult {
  readonly packet: RedPacketInfo;
  /** Whether the reader sent the packet to a friend. */
  readonly isFriendSender: boolean;
  /** The sum of all shares so far, if known. */
  readonly totalReceivedMoney?: Money | undefined;
  readonly totalReceivedQuantity?: number | undefined;
}

/** Describes the state of a red packet. `now` is server time. */
export const describePacketResult = (result: PacketResult, now: number) => {
  const { packet, isFriendSender, totalReceivedMoney, totalReceivedQuantity } = result;
  const { packetType, expireTime, quantity = 1 } = packet;
  const total = packet.totalMoney?.amount ?? '-';
  const hasExpired = expireTime < now;
  const end = packetType?.code === 10 ? '该红包已超过领取时间' : '本包游戏已截止';

  const describeTaken = () => {
    if (isFriendSender && !hasExpired) {
      const state = (totalReceivedQuantity ?? 0) < quantity ? '等待对方领取' : '对方已领取';
      return `红包金额${total}元，${state}`;
    }
    const count = `已领取${totalReceivedQuantity ?? '-'}/${quantity}个`;
    // Until a thunder packet ends, amounts would reveal which numbers are left.
    if (packetType?.code === 30 && !hasExpired) return count;
    return `${count}，共${totalReceivedMoney?.amount ?? '-'}/${total}元`;
  };
  return { end: hasExpired ? end : undefined, taken: describeTaken() };
};
