import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, member, readFlag, readId, readInteger, readText, required } from '../json/read';
import { Money } from '../money/Money';

export interface RedPacketInfo {
  readonly id: string;
  readonly uid?: string | undefined;
  readonly totalMoney?: Money | undefined;
  readonly quantity?: number | undefined;
  /** 10 normal, 20 cattle, 30 thunder. */
  readonly packetType?: Enum | undefined;
  readonly thunderNum?: number | undefined;
  readonly createdTime: number;
  /** 0 while it can be opened. */
  readonly settlementState?: Enum | undefined;
  readonly remark: string;
  readonly expireTime: number;
  readonly expireTimeSecond?: number | undefined;
  readonly isReceived: boolean;
  readonly userReceivedMoney?: Money | undefined;
}

const readMoney = member(Money.fromJson);

export const RedPacketInfo = {
  fromJson(json: Json): RedPacketInfo {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      uid: map.uid == null ? undefined : readId(map, 'uid'),
      totalMoney: readMoney(map, 'totalMoney'),
      quantity: readInteger(map, 'quantity'),
      packetType: readEnum(map, 'packetType'),
      thunderNum: readInteger(map, 'thunderNum'),
      createdTime: required(readInteger, map, 'createdTime'),
      settlementState: readEnum(map, 'settlementState'),
      remark: readText(map, 'remark') ?? '恭喜发财，大吉大利',
      expireTime: required(readInteger, map, 'expireTime'),
      expireTimeSecond: readInteger(map, 'expireTimeSecond'),
      isReceived: readFlag(map, 'isReceived') ?? false,
      userReceivedMoney: readMoney(map, 'userReceivedMoney'),
    };
  },
};
