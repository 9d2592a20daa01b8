import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, readLabel, required } from '../json/read';
import { type Money, readMoney } from './Money';

/** One line of the account's ledger. */
export interface BalanceLog {
  readonly id: string;
  readonly orderId: string;
  /** With its sign. */
  readonly changeMoney?: Money | undefined;
  readonly currentMoney?: Money | undefined;
  readonly createdTime: number;
  readonly remark: string;
  readonly logType?: Enum | undefined;
}

export const BalanceLog = {
  fromJson(json: Json): BalanceLog {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      orderId: readFigure(map, 'orderId'),
      changeMoney: readMoney(map, 'changeMoney'),
      currentMoney: readMoney(map, 'currentMoney'),
      createdTime: required(readInteger, map, 'createdTime'),
      remark: readLabel(map, 'remark'),
      logType: readEnum(map, 'logType'),
    };
  },
};
