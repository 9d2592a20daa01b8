import { record } from '../json/record';
import { readTotal } from './readTotal';

/** The user's totals with one kind of red packet over some days, in 元. */
export interface RedPacketTotals extends ReturnType<typeof RedPacketTotals.fromJson> {}
export const RedPacketTotals = {
  fromJson: record({
    totalIncomeMoney: readTotal,
    sendPacketMoney: readTotal,
    receivePacketMoney: readTotal,
    totalWinningMoney: readTotal,
    totalLossMoney: readTotal,
    totalReturnMoney: readTotal,
    systemRewardsMoney: readTotal,
  }),
};
