import type { Money } from '../money/Money';
import type { RedPacketInfo } from './RedPacketInfo';

interface PacketResult {
  readonly packet: RedPacketInfo;
  /** The reader has sent it to a friend. */
  readonly isFriendSender: boolean;
  /** What has been taken so far, once that is known. */
  readonly totalReceivedMoney?: Money | undefined;
  readonly totalReceivedQuantity?: number | undefined;
}

/** What the result of a red packet says at a time of the server's clock. */
export const describePacketResult = (result: PacketResult, now: number) => {
  const { packet, isFriendSender, totalReceivedMoney, totalReceivedQuantity } = result;
  const { packetType, expireTime, totalMoney, quantity = 1 } = packet;
  const hasExpired = expireTime < now;
  const end = packetType?.code === 10 ? '该红包已超过领取时间' : '本包游戏已截止';

  const describeTaken = () => {
    if (isFriendSender && !hasExpired) {
      const state = (totalReceivedQuantity ?? 0) < quantity ? '等待对方领取' : '对方已领取';
      return `红包金额${totalMoney.amount}元，${state}`;
    }
    const count = `已领取${totalReceivedQuantity ?? '-'}/${quantity}个`;
    // While thunder is played for, the rest would tell what can still be hit.
    if (packetType?.code === 30 && !hasExpired) return count;
    return `${count}，共${totalReceivedMoney?.amount ?? '-'}/${totalMoney.amount}元`;
  };
  return { end: hasExpired ? end : undefined, taken: describeTaken() };
};
