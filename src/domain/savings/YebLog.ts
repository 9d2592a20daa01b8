import type { Json } from '../json/parseJson';
import { asMap, member, readFigure, readInteger, readLabel, required } from '../json/read';
import { Money, readMoney } from '../money/Money';

/** One line of the savings ledger. */
export interface YebLog {
  readonly remark: string;
  /** With its sign. */
  readonly changeMoney: Money;
  readonly currentMoney: string;
  readonly createdTime: number;
}

const readAmount = (json: Json) => readFigure(asMap(json), 'amount');

export const YebLog = {
  fromJson(json: Json): YebLog {
    const map = asMap(json);
    return {
      remark: readLabel(map, 'remark'),
      changeMoney: readMoney(map, 'changeMoney') ?? Money.zero,
      currentMoney: member(readAmount)(map, 'currentMoney') ?? '',
      createdTime: required(readInteger, map, 'createdTime'),
    };
  },
};
