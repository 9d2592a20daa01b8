/*
 * Reads a red packet from JSON; canOpenPacket then judges by its state, expiry, type and sender
 * whether a reader can open it.
 */
import { readEnum } from '../enums/Enum';
import { needed, orElse, readFlag, readId, readInteger, readOptionalId } from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';
import { readName } from './readName';

export interface RedPacketInfo extends ReturnType<typeof RedPacketInfo.fromJson> {}
/**
 * expireTime must be present because canOpenPacket compares it with the current time. uid can be
 * undefined, and a missing remark becomes the greeting below.
 */
export const RedPacketInfo = {
  fromJson: record({
    id: readId,
    uid: readOptionalId,
    totalMoney: readMoney,
    quantity: readInteger,
    /** 10 normal, 20 cattle, 30 thunder. */
    packetType: readEnum,
    thunderNum: readInteger,
    createdTime: needed(readInteger),
    /** 0 while the packet can be opened. */
    settlementState: readEnum,
    remark: orElse(readName, '恭喜发财，大吉大利'),
    expireTime: needed(readInteger),
    expireTimeSecond: readInteger,
    isReceived: orElse(readFlag, false),
    userReceivedMoney: readMoney,
  }),
};
