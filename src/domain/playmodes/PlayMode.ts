import type { Json } from '../json/parseJson';
import {
  asListOf,
  asNumber,
  orElse,
  readFlag,
  readInteger,
  readLabel,
  readListOf,
  readNumber,
  readText,
} from '../json/read';
import { type RecordOf, record } from '../json/record';

/*
 * The play modes of a lottery. The built-in catalogues and the server's odds have the same shape. `check` marks the
 * default selection; the player's selection is stored elsewhere.
 */

/** Reads an element of a list. null counts as an element without values. */
const asElement =
  <T>(read: (json: Json) => T) =>
  (json: Json): T =>
    read(json ?? {});

const readElements = <T>(read: (json: Json) => T) => orElse(readListOf(asElement(read)), []);

/** Sizes in pixels of the 1080-wide drawing. A bar's own size overrides its row's. */
export interface BarSizes extends RecordOf<typeof sizes> {}
const sizes = {
  width: readInteger,
  height: readInteger,
  xMargin: readInteger,
  topMargin: readInteger,
  bottomMargin: readInteger,
  fontSize: readInteger,
};

/** A number or option to tap. */
export interface RowBar extends ReturnType<typeof RowBar.fromJson> {}
export const RowBar = {
  fromJson: record({
    ...sizes,
    /** The label, also used in the content of bets. */
    text: readLabel,
    check: orElse(readFlag, false),
    /** The bar's own odds, under `bonusType` 3. */
    bonus: readNumber,
    /** A second label. */
    bar: readText,
  }),
};

export interface SelectRow extends ReturnType<typeof readSelectRow> {}
const readSelectRow = record({
  ...sizes,
  name: readLabel,
  quickTool: readFlag,
  /** "round" (also if absent or empty), "square" or "animal". */
  barShape: readText,
  /** Under `bonusType` 4: the odds by the number of selected bars, from 1. */
  bonus: readListOf(asNumber),
  rowBars: readElements(RowBar.fromJson),
});

/** A place of the draw (万位 to 个位) that a bet can cover. */
export interface SelectPosition extends ReturnType<typeof readSelectPosition> {}
const readSelectPosition = record({
  text: readLabel,
  check: orElse(readFlag, false),
});

export interface SubPlayMode extends ReturnType<typeof readSubPlayMode> {}
const readSubPlayMode = record({
  code: readLabel,
  name: readLabel,
  /** The panel that renders it: "PlayModelCarrierA" to "PlayModelCarrierD". */
  carrierType: readLabel,
  instruction: readLabel,
  /** Whether the menu hides it. */
  disable: readFlag,
  check: orElse(readFlag, true),
  returnRatio: orElse(readNumber, 0),
  /** Odds of one bet; 0 until the server has priced it. */
  bonus: orElse(readNumber, 0),
  userBonus: orElse(readNumber, 0),
  /**
   * Where the odds are stored: 1 here; 2 here, but approximate; 3 on each bar; 4 on the row, by the number of selected
   * bars.
   */
  bonusType: orElse(readInteger, 1),
  /** Only `false` forbids the same number in two rows. */
  canRepeat: readFlag,
  maxUnitPrice: readNumber,
  selectRowList: readElements(readSelectRow),
  selectPositionList: readElements(readSelectPosition),
});

export interface PlayMode extends ReturnType<typeof readPlayMode> {}
const readPlayMode = record({
  code: readLabel,
  name: readLabel,
  check: orElse(readFlag, true),
  subPlayModelList: readElements(readSubPlayMode),
});

export const PlayMode = {
  fromJsonArray: (json: Json): readonly PlayMode[] => asListOf(asElement(readPlayMode))(json ?? []),
};
