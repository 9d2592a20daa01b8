import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, member, readId, readInteger, required } from '../json/read';
import { Money } from '../money/Money';

/** A transfer between friends. */
export interface ChatTransferMoney {
  readonly id: string;
  readonly fromUid: string;
  readonly toUid: string;
  readonly transferMoney?: Money | undefined;
  readonly transferFee?: Money | undefined;
  readonly transferTime: number;
  readonly finishTime?: number | undefined;
  /** 0 waiting, 1 received, 2 returned. */
  readonly receiveState?: Enum | undefined;
}

const readMoney = member(Money.fromJson);

export const ChatTransferMoney = {
  fromJson(json: Json): ChatTransferMoney {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      fromUid: readId(map, 'fromUid'),
      toUid: readId(map, 'toUid'),
      transferMoney: readMoney(map, 'transferMoney'),
      transferFee: readMoney(map, 'transferFee'),
      transferTime: required(readInteger, map, 'transferTime'),
      finishTime: readInteger(map, 'finishTime'),
      receiveState: readEnum(map, 'receiveState'),
    };
  },
};
