import type { RedPacketInfo } from './RedPacketInfo';

const kinds = new Map([
  [10, { name: '普通红包', nothingLeft: '手慢了，红包派完了' }],
  [20, { name: '牛牛红包', nothingLeft: '本包游戏已截止' }],
  [30, { name: '扫雷红包', nothingLeft: '本包游戏已截止' }],
]);

/** Returns the name of a packet's kind, and the message for members who are too late. */
export const findPacketKind = ({ packetType }: RedPacketInfo) =>
  kinds.get(packetType?.code ?? 0) ?? { name: '普通红包', nothingLeft: '本包游戏已截止' };
