import { readEnum } from '../enums/Enum';
import { needed, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { readAmount } from './Money';

/** One line of the account's ledger. */
export interface BalanceLog extends ReturnType<typeof BalanceLog.fromJson> {}
export const BalanceLog = {
  fromJson: record({
    id: readFigure,
    orderId: readFigure,
    /** Positive or negative. */
    changeMoney: readAmount,
    currentMoney: readAmount,
    createdTime: needed(readInteger),
    remark: readLabel,
    logType: readEnum,
  }),
};
