import { member, needed, orElse, readFlag, readInteger, readListOf, readText } from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';
import { RedPacketInfo } from './RedPacketInfo';
import { RedPacketReceiveLog } from './RedPacketReceiveLog';

/** The current state of a red packet. */
export interface RedPacketDetail extends ReturnType<typeof RedPacketDetail.fromJson> {}
export const RedPacketDetail = {
  fromJson: record({
    packetInfo: needed(member(RedPacketInfo.fromJson)),
    /** Whether the reader has a share, and its amount. */
    isReceived: orElse(readFlag, false),
    userReceivedMoney: readMoney,
    listData: orElse(readListOf(RedPacketReceiveLog.fromJson), []),
    totalReceivedMoney: readMoney,
    totalReceivedQuantity: readInteger,
    /** The chat id of the member with the largest share. */
    receivedMaxId: orElse(readText, ''),
  }),
};
