import type { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';

const describeLeftTime = (seconds: number) => {
  if (seconds <= 300) return `${seconds}秒`;
  return seconds <= 3600 ? `${Math.trunc(seconds / 60)}分钟` : `${Math.trunc(seconds / 3600)}小时`;
};

/** Returns the texts of a red packet's card at a given server time. */
export const describePacket = (packet: RedPacketInfo, now: number, hasEnded: boolean) => {
  const { isReceived, expireTime, settlementState, createdTime, expireTimeSecond = 0 } = packet;
  const end =
    (isReceived && '已领取') ||
    (expireTime < now && '已过期') ||
    ((settlementState?.code === 1 || hasEnded) && '已领完');
  const seconds = Math.trunc((createdTime + expireTimeSecond * 1000 - now) / 1000);
  return {
    isFinished: Boolean(end),
    state: end || '领取红包',
    leftTime: end ? '已经结束' : describeLeftTime(seconds),
  };
};
