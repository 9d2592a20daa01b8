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
    /** "0" while the bet is open, then a letter. */
    result: readFigure,
    /** The win, or the possible win while the bet is open. */
    wingoldD: readSum,
    username: readFigure,
  }),
};
