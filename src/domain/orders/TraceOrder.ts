import { readEnum } from '../enums/Enum';
import { from, needed, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { readAmount } from '../money/Money';

/** A bet planned over several draws. */
export interface TraceOrder extends ReturnType<typeof TraceOrder.fromJson> {}
export const TraceOrder = {
  fromJson: record({
    id: readFigure,
    createdTime: needed(readInteger),
    lotteryName: readLabel,
    /** The first draw of the plan. */
    startExpect: readLabel,
    traceNumber: readInteger,
    totalTraceMoney: readAmount,
    playMode: readLabel,
    state: needed(readEnum),
    /** The draw of its latest entry. */
    expect: from('lastDetail.expect', readLabel),
  }),
};
