import { needed, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { readAmount } from '../money/Money';

/** One line of the savings ledger. */
export interface YebLog extends ReturnType<typeof YebLog.fromJson> {}
export const YebLog = {
  fromJson: record({
    remark: readLabel,
    /** Positive or negative. */
    changeMoney: readAmount,
    currentMoney: readAmount,
    createdTime: needed(readInteger),
  }),
};
