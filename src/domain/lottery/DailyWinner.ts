import { from, readFigure, readLabel } from '../json/read';
import { record } from '../json/record';

/** One of those who won most yesterday. */
export interface DailyWinner extends ReturnType<typeof DailyWinner.fromJson> {}
export const DailyWinner = {
  fromJson: record({
    /** Name of a built-in picture. */
    avatar: readLabel,
    nickName: readLabel,
    /** As it is shown. */
    winningMoney: from('winningMoney.string', readFigure),
  }),
};
