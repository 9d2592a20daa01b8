import { readEnum } from '../enums/Enum';
import { asMap, needed, readId, readInteger, readJsonText, readLabel } from '../json/read';
import { record } from '../json/record';
import { readAmount } from '../money/Money';

const readDetail = readJsonText((json) => asMap(json));

/** A placed bet. */
export interface LotteryOrder extends ReturnType<typeof LotteryOrder.fromJson> {}
export const LotteryOrder = {
  fromJson: record({
    id: readId,
    createdTime: needed(readInteger),
    lotteryId: readInteger,
    lotteryName: readLabel,
    expect: readLabel,
    totalMoney: readAmount,
    winningMoney: readAmount,
    returnMoney: readAmount,
    /** The stake of each bet. */
    preMoney: readAmount,
    playMode: readLabel,
    subPlayModeCode: readLabel,
    /** The odds, in words. */
    userBonus: readLabel,
    openCode: readLabel,
    returnRatio: readInteger,
    quantity: readInteger,
    bettingContent: readLabel,
    /** The selection by row name. */
    bettingContentDetail: needed(readDetail),
    state: needed(readEnum),
    awardResult: needed(readEnum),
  }),
};
