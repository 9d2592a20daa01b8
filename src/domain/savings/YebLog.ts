import { from, needed, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';

/** One line of the savings ledger. */
export interface YebLog extends ReturnType<typeof YebLog.fromJson> {}
export const YebLog = {
  fromJson: record({
    remark: readLabel,
    /** Positive or negative. */
    changeMoney: readSum,
    currentMoney: from('currentMoney.amount', readFigure),
    createdTime: needed(readInteger),
  }),
};
