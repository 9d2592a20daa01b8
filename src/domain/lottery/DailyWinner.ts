import { readName } from '../chat/readName';
import { from, orElse, readFigure, readLabel } from '../json/read';
import { record } from '../json/record';

/** One of yesterday's biggest winners. */
export interface DailyWinner extends ReturnType<typeof DailyWinner.fromJson> {}
export const DailyWinner = {
  fromJson: record({
    /** Name of a built-in picture. */
    avatar: readLabel,
    nickName: orElse(readName, ''),
    /** Formatted by the server. */
    winningMoney: from('winningMoney.string', readFigure),
  }),
};
