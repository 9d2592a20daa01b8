import { asFigure, member, needed, orElse, readInteger, readLabel, readText } from '../json/read';
import { record } from '../json/record';

/** A bet that a member has shared in a conversation. Others can write anything, so only what a new bet needs is read. */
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
    /** The odds at that time, in words. */
    userBonus: needed(member(asFigure)),
    /** The stake of each bet, in 元. */
    unitMoney: orElse(member(asFigure), ''),
    returnRatio: orElse(readInteger, 0),
  }),
};
