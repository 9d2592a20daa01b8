import { from, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import { readSum } from '../money/Money';
import { readGameName } from './GameBet';

/** A sports bet with IBO. */
export interface IboBet extends ReturnType<typeof IboBet.fromJson> {}
export const IboBet = {
  fromJson: record({
    id: readFigure,
    adddate: readInteger,
    gameName: from('gtype', readGameName),
    tnameHome: readFigure,
    tnameAway: readFigure,
    /** The stake. */
    gold: readSum,
    wtype: readFigure,
    /** Letter of the odds format. */
    odds: readFigure,
    /** "0" while it is open, then a letter. */
    result: readFigure,
    /** Won, or what can be won while it is open. */
    wingoldD: readSum,
    username: readFigure,
  }),
};
