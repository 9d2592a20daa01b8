import { from, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';
import { readGameName } from './GameBet';

/** A sports bet with SBO. */
export interface SboBet extends ReturnType<typeof SboBet.fromJson> {}
export const SboBet = {
  fromJson: record({
    /** The last part of the provider's number, which is the bet's own. */
    billNo: (map, key) => readFigure(map, key).split('_').at(-1) ?? '',
    betTime: readInteger,
    gameName: from('gameType', readGameName),
    round: readFigure,
    betAmount: readSum,
    /** Won or, below zero, lost, in 元. */
    netAmount: from('netAmount.amount', (map, key) => Number(readFigure(map, key))),
    username: readFigure,
  }),
};
