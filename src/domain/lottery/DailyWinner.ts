import type { Json } from '../json/parseJson';
import { asMap, readFigure, readLabel, readMap } from '../json/read';

/** One of those who won most yesterday. */
export interface DailyWinner {
  /** Name of a built-in picture. */
  readonly avatar: string;
  readonly nickName: string;
  /** As it is shown. */
  readonly winningMoney: string;
}

export const DailyWinner = {
  fromJson(json: Json): DailyWinner {
    const map = asMap(json);
    return {
      avatar: readLabel(map, 'avatar'),
      nickName: readLabel(map, 'nickName'),
      winningMoney: readFigure(readMap(map, 'winningMoney') ?? {}, 'string'),
    };
  },
};
