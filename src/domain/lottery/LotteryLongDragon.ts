import type { Json } from '../json/parseJson';
import {
  asMap,
  needed,
  orElse,
  readInteger,
  readLabel,
  readListOf,
  UnexpectedJsonError,
} from '../json/read';
import { record } from '../json/record';
import { RowBar } from '../playmodes/PlayMode';

/** A long streak: the same outcome, draw after draw. */
export interface LotteryLongDragon extends ReturnType<typeof LotteryLongDragon.fromJson> {}
export const LotteryLongDragon = {
  fromJson: record({
    id: readLabel,
    lotteryId: readInteger,
    lotteryCode: readLabel,
    playModeCode: readLabel,
    subPlayModeCode: readLabel,
    playModeName: readLabel,
    /** Code of the place that it is about, such as "wan". */
    longDragonPosition: readLabel,
    longDragonCode: readLabel,
    longDragonName: readLabel,
    /** Its length in draws. */
    count: readInteger,
    endExpect: readLabel,
    /** What can be bet on it. */
    rowBars: orElse(readListOf(RowBar.fromJson), []),
  }),
};

/** An answer that says it is no success counts as a failure, not as an empty list. */
export const readLongDragonList = (json: Json): readonly LotteryLongDragon[] => {
  const map = asMap(json);
  if (map.success === false) throw new UnexpectedJsonError('success', 'true');
  return needed(readListOf(LotteryLongDragon.fromJson))(map, 'list');
};
