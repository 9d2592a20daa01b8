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

/** A long streak: the same outcome in several draws in a row. */
export interface LotteryLongDragon extends ReturnType<typeof LotteryLongDragon.fromJson> {}
export const LotteryLongDragon = {
  fromJson: record({
    lotteryId: readInteger,
    subPlayModeCode: readLabel,
    playModeName: readLabel,
    /** Code of the place in the draw, such as "wan". */
    longDragonPosition: readLabel,
    longDragonName: readLabel,
    /** Its length in draws. */
    count: readInteger,
    endExpect: readLabel,
    /** The outcomes to bet on. */
    rowBars: orElse(readListOf(RowBar.fromJson), []),
  }),
};

/** Throws if the answer reports a failure, so that it isn't taken for an empty list. */
export const readLongDragonList = (json: Json): readonly LotteryLongDragon[] => {
  const map = asMap(json);
  if (map.success === false) throw new UnexpectedJsonError('success', 'true');
  return needed(readListOf(LotteryLongDragon.fromJson))(map, 'list');
};
