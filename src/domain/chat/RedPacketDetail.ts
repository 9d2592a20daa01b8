import { member, needed, orElse, readFlag, readInteger, readListOf, readText } from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';
import { RedPacketInfo } from './RedPacketInfo';
import { RedPacketReceiveLog } from './RedPacketReceiveLog';

/** What has become of a red packet so far. */
export interface RedPacketDetail extends ReturnType<typeof RedPacketDetail.fromJson> {}
export const RedPacketDetail = {
  fromJson: record({
    packetInfo: needed(member(RedPacketInfo.fromJson)),
    /** Whether the reader has got a share, and how much that is. */
    isReceived: orElse(readFlag, false),
    userReceivedMoney: readMoney,
    listData: orElse(readListOf(RedPacketReceiveLog.fromJson), []),
    totalReceivedMoney: readMoney,
    totalReceivedQuantity: readInteger,
    /** Who got the most. */
    receivedMaxId: orElse(readText, ''),
  }),
};
