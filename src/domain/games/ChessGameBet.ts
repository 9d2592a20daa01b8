import { member, orElse, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import { Money } from '../money/Money';

/** The user's own games count thousandths, those of invited users carry money objects. */
const readAmount = member((value) =>
  typeof value === 'number' ? Money.fromCent(value) : Money.fromJson(value),
);

/** A played card game. */
export interface ChessGameBet extends ReturnType<typeof ChessGameBet.fromJson> {}
export const ChessGameBet = {
  fromJson: record({
    id: readFigure,
    createTime: readInteger,
    gameTypeName: readFigure,
    gameLevelName: readFigure,
    inputMoney: orElse(readAmount, Money.zero),
    /** Won or, below zero, lost. */
    costMoney: orElse(readAmount, Money.zero),
    userName: readFigure,
  }),
};
