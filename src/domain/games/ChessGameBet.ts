import { member, orElse, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';
import { Money } from '../money/Money';

/** In the user's own records, amounts are thousandths; in those of invited users, money objects. */
const readAmount = member((value) =>
  typeof value === 'number' ? Money.fromCent(value) : Money.fromJson(value),
);

/** A finished card game. */
export interface ChessGameBet extends ReturnType<typeof ChessGameBet.fromJson> {}
export const ChessGameBet = {
  fromJson: record({
    id: readFigure,
    createTime: readInteger,
    gameTypeName: readFigure,
    gameLevelName: readFigure,
    inputMoney: orElse(readAmount, Money.zero),
    /** The win, or the loss as a negative amount. */
    costMoney: orElse(readAmount, Money.zero),
    userName: readFigure,
  }),
};
