import { from, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';
import { readGameName } from './GameBet';

/** A sports bet with SBO. */
export interface SboBet extends ReturnType<typeof SboBet.fromJson> {}
export const SboBet = {
  fromJson: record({
    /** The last part of the provider's number identifies the bet. */
    billNo: (map, key) => readFigure(map, key).split('_').at(-1) ?? '',
    betTime: readInteger,
    gameName: from('gameType', readGameName),
    round: readFigure,
    betAmount: readSum,
    /** The win in 元, or the loss as a negative number. */
    netAmount: from('netAmount.amount', (map, key) => Number(readFigure(map, key))),
    username: readFigure,
  }),
};
