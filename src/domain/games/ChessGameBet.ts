import type { Json } from '../json/parseJson';
import { asMap, member, readFigure, readInteger, required } from '../json/read';
import { Money } from '../money/Money';

/** A played card game. */
export interface ChessGameBet {
  readonly id: string;
  readonly createTime: number;
  readonly gameTypeName: string;
  readonly gameLevelName: string;
  readonly inputMoney: Money;
  /** Won or, below zero, lost. */
  readonly costMoney: Money;
  readonly userName: string;
}

/** The user's own games count thousandths, those of invited users carry money objects. */
const readAmount = member((value) =>
  typeof value === 'number' ? Money.fromCent(value) : Money.fromJson(value),
);

export const ChessGameBet = {
  fromJson(json: Json): ChessGameBet {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      createTime: required(readInteger, map, 'createTime'),
      gameTypeName: readFigure(map, 'gameTypeName'),
      gameLevelName: readFigure(map, 'gameLevelName'),
      inputMoney: readAmount(map, 'inputMoney') ?? Money.zero,
      costMoney: readAmount(map, 'costMoney') ?? Money.zero,
      userName: readFigure(map, 'userName'),
    };
  },
};
