/** The kinds of red packets, by the name used in server calls. */
export const redPacketKinds = {
  thunder: '扫雷红包',
  cattle: '牛牛红包',
  normal: '普通红包',
} as const;
export type RedPacketKind = keyof typeof redPacketKinds;
