import type { JsonMap } from '../json/parseJson';
import { asFigure, from, member, orElse, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import type { RedPacketKind } from './RedPacketKind';
import { readName } from './readName';

const readKind = (map: JsonMap, key: string): RedPacketKind => {
  const code = readInteger(map, key);
  if (code === 30) return 'thunder';
  return code === 20 ? 'cattle' : 'normal';
};

/** An amount in 元 for display only, or undefined. */
const readAmount = member(asFigure);

/** A member's part in a red packet, as its sender or as a receiver. */
export interface RedPacketRecord extends ReturnType<typeof RedPacketRecord.fromJson> {}
export const RedPacketRecord = {
  fromJson: record({
    id: readFigure,
    kind: from('packetType.code', readKind),
    remark: orElse(readName, ''),
    isSender: (map, key) => map[key] === 1,
    totalMoney: readFigure,
    quantity: readFigure,
    thunderNum: member(asFigure),
    createdTime: readInteger,
    /** When the member took part. */
    receiveTime: readInteger,
    /** The share that the member took. */
    receivedMoney: readAmount,
    /** The same amount in the records of invited users. */
    receiveMoney: readAmount,
    /** The unclaimed rest, returned to the sender. */
    backMoney: readAmount,
    /** The result of the game. Only cattle packets report a loss as a negative number. */
    resultMoney: readAmount,
    /** The member's name. Empty in the user's own records. */
    userName: readFigure,
  }),
};
