import type { Json, JsonMap } from '../json/parseJson';
import {
  asListOf,
  asMap,
  member,
  readFlag,
  readInteger,
  readLabel,
  readNumber,
  readText,
  required,
} from '../json/read';

/*
 * What a lottery offers to bet on. The built-in catalogues and the server's odds answer share this shape.
 * `check` marks what is selected by default; what the player has ticked is kept elsewhere.
 */

/** Sizes in pixels of the 1080-wide drawing. A bar's own size goes before its row's. */
export interface BarSizes {
  readonly width?: number | undefined;
  readonly height?: number | undefined;
  readonly xMargin?: number | undefined;
  readonly topMargin?: number | undefined;
  readonly bottomMargin?: number | undefined;
  readonly fontSize?: number | undefined;
}

/** A number or option to tap. */
export interface RowBar extends BarSizes {
  /** The label, and the token that goes into bets. */
  readonly text: string;
  readonly check: boolean;
  /** The bar's own odds, under `bonusType` 3. */
  readonly bonus?: number | undefined;
  /** A second label. */
  readonly bar?: string | undefined;
}

export interface SelectRow extends BarSizes {
  readonly name: string;
  readonly quickTool?: boolean | undefined;
  readonly rowNum?: number | undefined;
  /** "round" when absent or empty, "square" or "animal". */
  readonly barShape?: string | undefined;
  /** Under `bonusType` 4: the odds by the count of selected bars, from 1. */
  readonly bonus?: readonly number[] | undefined;
  readonly rowBars: readonly RowBar[];
}

/** A place of the draw (万位 to 个位) that a bet can cover. */
export interface SelectPosition {
  readonly text: string;
  readonly check: boolean;
  readonly type: string;
}

export interface SubPlayMode {
  readonly code: string;
  readonly name: string;
  /** The panel that draws it: "PlayModelCarrierA" to "PlayModelCarrierD". */
  readonly carrierType: string;
  readonly instruction: string;
  /** True keeps it out of the menu. */
  readonly disable?: boolean | undefined;
  readonly check: boolean;
  readonly returnRatio: number;
  /** Odds of one bet; 0 until the server has priced it. */
  readonly bonus: number;
  readonly userBonus: number;
  readonly bonusRemark?: string | undefined;
  /** Where the odds stand: 1 here, 2 here but approximate, 3 on each bar, 4 on the row by count. */
  readonly bonusType: number;
  /** Only false forbids the same number in two rows. */
  readonly canRepeat?: boolean | undefined;
  readonly maxUnitPrice?: number | undefined;
  readonly selectRowList: readonly SelectRow[];
  readonly selectPositionList: readonly SelectPosition[];
}

export interface PlayMode {
  readonly code: string;
  readonly name: string;
  readonly check: boolean;
  readonly subPlayModelList: readonly SubPlayMode[];
}

/** An element of a list; null stands for one without any values. */
const asElement = (json: Json): JsonMap => asMap(json ?? {});

const readElements =
  <T>(read: (json: Json) => T) =>
  (map: JsonMap, key: string): readonly T[] =>
    member(asListOf(read))(map, key) ?? [];

const readSizes = (map: JsonMap): BarSizes => ({
  width: readInteger(map, 'width'),
  height: readInteger(map, 'height'),
  xMargin: readInteger(map, 'xMargin'),
  topMargin: readInteger(map, 'topMargin'),
  bottomMargin: readInteger(map, 'bottomMargin'),
  fontSize: readInteger(map, 'fontSize'),
});

export const RowBar = {
  fromJson(json: Json): RowBar {
    const map = asElement(json);
    return {
      ...readSizes(map),
      text: readLabel(map, 'text'),
      check: readFlag(map, 'check') ?? false,
      bonus: readNumber(map, 'bonus'),
      bar: readText(map, 'bar'),
    };
  },
};

const asOdds = (json: Json): number => required(readNumber, { odds: json }, 'odds');

const asSelectRow = (json: Json): SelectRow => {
  const map = asElement(json);
  return {
    ...readSizes(map),
    name: readLabel(map, 'name'),
    quickTool: readFlag(map, 'quickTool'),
    rowNum: readInteger(map, 'rowNum'),
    barShape: readText(map, 'barShape'),
    bonus: readElements(asOdds)(map, 'bonus'),
    rowBars: readElements(RowBar.fromJson)(map, 'rowBars'),
  };
};

const asSelectPosition = (json: Json): SelectPosition => {
  const map = asElement(json);
  return {
    text: readLabel(map, 'text'),
    check: readFlag(map, 'check') ?? false,
    type: readLabel(map, 'type'),
  };
};

const asSubPlayMode = (json: Json): SubPlayMode => {
  const map = asElement(json);
  return {
    code: readLabel(map, 'code'),
    name: readLabel(map, 'name'),
    carrierType: readLabel(map, 'carrierType'),
    instruction: readLabel(map, 'instruction'),
    disable: readFlag(map, 'disable'),
    check: readFlag(map, 'check') ?? true,
    returnRatio: readNumber(map, 'returnRatio') ?? 0,
    bonus: readNumber(map, 'bonus') ?? 0,
    userBonus: readNumber(map, 'userBonus') ?? 0,
    bonusRemark: readText(map, 'bonusRemark'),
    bonusType: readInteger(map, 'bonusType') ?? 1,
    canRepeat: readFlag(map, 'canRepeat'),
    maxUnitPrice: readNumber(map, 'maxUnitPrice'),
    selectRowList: readElements(asSelectRow)(map, 'selectRowList'),
    selectPositionList: readElements(asSelectPosition)(map, 'selectPositionList'),
  };
};

const asPlayMode = (json: Json): PlayMode => {
  const map = asElement(json);
  return {
    code: readLabel(map, 'code'),
    name: readLabel(map, 'name'),
    check: readFlag(map, 'check') ?? true,
    subPlayModelList: readElements(asSubPlayMode)(map, 'subPlayModelList'),
  };
};

export const PlayMode = {
  fromJsonArray: (json: Json): readonly PlayMode[] => asListOf(asPlayMode)(json ?? []),
};
