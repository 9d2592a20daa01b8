import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, required } from '../json/read';
import { Money, readMoney } from '../money/Money';
import { readGameName } from './GameBet';

/** A sports bet with IBO. */
export interface IboBet {
  readonly id: string;
  readonly adddate: number;
  readonly gameName: string;
  readonly tnameHome: string;
  readonly tnameAway: string;
  /** The stake. */
  readonly gold: Money;
  readonly wtype: string;
  /** Letter of the odds format. */
  readonly odds: string;
  /** "0" while it is open, then a letter. */
  readonly result: string;
  /** Won, or what can be won while it is open. */
  readonly wingoldD: Money;
  readonly username: string;
}

export const IboBet = {
  fromJson(json: Json): IboBet {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      adddate: required(readInteger, map, 'adddate'),
      gameName: readGameName(map, 'gtype'),
      tnameHome: readFigure(map, 'tnameHome'),
      tnameAway: readFigure(map, 'tnameAway'),
      gold: readMoney(map, 'gold') ?? Money.zero,
      wtype: readFigure(map, 'wtype'),
      odds: readFigure(map, 'odds'),
      result: readFigure(map, 'result'),
      wingoldD: readMoney(map, 'wingoldD') ?? Money.zero,
      username: readFigure(map, 'username'),
    };
  },
};
