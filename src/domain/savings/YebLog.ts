import { from, needed, orElse, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { Money, readMoney } from '../money/Money';

/** One line of the savings ledger. */
export interface YebLog extends ReturnType<typeof YebLog.fromJson> {}
export const YebLog = {
  fromJson: record({
    remark: readLabel,
    /** With its sign. */
    changeMoney: orElse(readMoney, Money.zero),
    currentMoney: from('currentMoney.amount', readFigure),
    createdTime: needed(readInteger),
  }),
};
