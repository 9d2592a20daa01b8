import type { JsonMap } from '../json/parseJson';
import { asFigure, from, member, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import type { RedPacketKind } from './RedPacketKind';

const readKind = (map: JsonMap, key: string): RedPacketKind => {
  const code = readInteger(map, key);
  if (code === 30) return 'thunder';
  return code === 20 ? 'cattle' : 'normal';
};

/** An amount in 元 that is only shown; undefined where there was none. */
const readAmount = member(asFigure);

/** A member's part in a red packet, as its sender or as one who took a share. */
export interface RedPacketRecord extends ReturnType<typeof RedPacketRecord.fromJson> {}
export const RedPacketRecord = {
  fromJson: record({
    id: readFigure,
    kind: from('packetType.code', readKind),
    remark: readLabel,
    isSender: (map, key) => map[key] === 1,
    totalMoney: readFigure,
    quantity: readFigure,
    thunderNum: member(asFigure),
    createdTime: readInteger,
    /** When the member took part. */
    receiveTime: readInteger,
    /** The share that the member took. */
    receivedMoney: readAmount,
    /** The same in the records of invited users. */
    receiveMoney: readAmount,
    /** What nobody took, given back to the sender. */
    backMoney: readAmount,
    /** What the game brought. Only cattle packets write a loss below zero. */
    resultMoney: readAmount,
    /** Whose part it is; empty in the user's own records. */
    userName: readFigure,
  }),
};
