/** What a red packet plays for, by the name that calls send. */
export const redPacketKinds = {
  thunder: '扫雷红包',
  cattle: '牛牛红包',
  normal: '普通红包',
} as const;
export type RedPacketKind = keyof typeof redPacketKinds;
