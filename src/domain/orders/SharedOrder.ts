import { asFigure, member, needed, orElse, readInteger, readLabel, readText } from '../json/read';
import { record } from '../json/record';

/** A bet shared in a conversation. Its content comes from another member, so only what a new bet needs is read. */
export interface SharedOrder extends ReturnType<typeof SharedOrder.fromJson> {}
export const SharedOrder = {
  fromJson: record({
    lotteryId: needed(readInteger),
    expect: needed(readText),
    subPlayModeCode: needed(readText),
    bettingContent: needed(readText),
    playMode: readLabel,
    /** The number of bets. */
    totalCount: needed(readInteger),
    /** The odds at the time of sharing, in words. */
    userBonus: needed(member(asFigure)),
    /** The stake of each bet, in 元. */
    unitMoney: orElse(member(asFigure), ''),
    returnRatio: orElse(readInteger, 0),
  }),
};
