import { readEnum } from '../enums/Enum';
import { needed, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** One bet of an invited user. Its amounts are texts in 元. */
export interface UserBrokerageBettingOrder
  extends ReturnType<typeof UserBrokerageBettingOrder.fromJson> {}
export const UserBrokerageBettingOrder = {
  fromJson: record({
    id: readLabel,
    userName: readLabel,
    createdTime: needed(readInteger),
    lotteryName: readLabel,
    expect: readLabel,
    totalMoney: readFigure,
    playMode: readLabel,
    winningMoney: readFigure,
    state: needed(readEnum),
    awardResult: needed(readEnum),
  }),
};
