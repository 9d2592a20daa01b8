import type { Json } from '../json/parseJson';
import {
  asListOf,
  asMap,
  member,
  readInteger,
  readLabel,
  required,
  UnexpectedJsonError,
} from '../json/read';
import { RowBar } from '../playmodes/PlayMode';

/** A long streak: the same outcome, draw after draw. */
export interface LotteryLongDragon {
  readonly id: string;
  readonly lotteryId?: number | undefined;
  readonly lotteryCode: string;
  readonly playModeCode: string;
  readonly subPlayModeCode: string;
  readonly playModeName: string;
  /** Code of the place that it is about, such as "wan". */
  readonly longDragonPosition: string;
  readonly longDragonCode: string;
  readonly longDragonName: string;
  /** Its length in draws. */
  readonly count?: number | undefined;
  readonly endExpect: string;
  /** What can be bet on it. */
  readonly rowBars: readonly RowBar[];
}

const readRowBars = member(asListOf((json) => RowBar.fromJson(asMap(json))));

export const LotteryLongDragon = {
  fromJson(json: Json): LotteryLongDragon {
    const map = asMap(json);
    return {
      id: readLabel(map, 'id'),
      lotteryId: readInteger(map, 'lotteryId'),
      lotteryCode: readLabel(map, 'lotteryCode'),
      playModeCode: readLabel(map, 'playModeCode'),
      subPlayModeCode: readLabel(map, 'subPlayModeCode'),
      playModeName: readLabel(map, 'playModeName'),
      longDragonPosition: readLabel(map, 'longDragonPosition'),
      longDragonCode: readLabel(map, 'longDragonCode'),
      longDragonName: readLabel(map, 'longDragonName'),
      count: readInteger(map, 'count'),
      endExpect: readLabel(map, 'endExpect'),
      rowBars: readRowBars(map, 'rowBars') ?? [],
    };
  },
};

/** An answer that says it is no success counts as a failure, not as an empty list. */
export const readLongDragonList = (json: Json): readonly LotteryLongDragon[] => {
  const map = asMap(json);
  if (map.success === false) throw new UnexpectedJsonError('success', 'true');
  return required(member(asListOf(LotteryLongDragon.fromJson)), map, 'list');
};
