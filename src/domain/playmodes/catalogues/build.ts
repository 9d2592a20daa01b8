import type { PlayMode, RowBar, SelectRow, SubPlayMode } from '../PlayMode';

/* Builders for the catalogues. Lists of names are written as texts with commas: '万位,千位'. */

export const mode = (
  code: string,
  name: string,
  { check }: Pick<PlayMode, 'check'>,
  subPlayModelList: readonly SubPlayMode[],
): PlayMode => ({ code, name, check, subPlayModelList });

/** Returns a builder for the sub play modes of one family. Each has a rule text; `common` holds the defaults. */
export const subPlayModes =
  <Code extends string>(
    instructions: Readonly<Record<Code, string>>,
    common: Partial<SubPlayMode> & Pick<SubPlayMode, 'carrierType'>,
  ) =>
  (
    code: Code,
    name: string,
    selectRowList: readonly SelectRow[],
    own: Partial<SubPlayMode> = {},
  ): SubPlayMode => ({
    code,
    name,
    instruction: instructions[code],
    check: false,
    returnRatio: 0,
    bonus: 0,
    userBonus: 0,
    bonusType: 1,
    canRepeat: false,
    maxUnitPrice: 0,
    selectRowList,
    selectPositionList: [],
    ...common,
    ...own,
  });

type RowLook = Omit<SelectRow, 'name' | 'rowBars'>;
type BarExtras = Omit<RowBar, 'text' | 'check'>;

/** A bar with its own odds, which the server will send. */
export const unpriced = { bonus: 0 };

/** Rows that differ only in their names. `all` applies to every bar, `some` to the bars with these texts. */
export const rows = (
  names: string,
  texts: string,
  look: RowLook = {},
  all: BarExtras = {},
  some: Readonly<Record<string, BarExtras>> = {},
): readonly SelectRow[] =>
  names.split(',').map((name) => ({
    ...look,
    name,
    rowBars: texts.split(',').map((text) => ({ ...all, ...some[text], text, check: false })),
  }));

/** Dragon against tiger: a row for each pair of places. */
export const duels = (
  places: Readonly<Record<string, readonly [dragon: string, tiger: string]>>,
): readonly SelectRow[] =>
  Object.entries(places).flatMap(([name, [dragon, tiger]]) =>
    rows(name, '龙,虎', square(250, 130), {}, { 龙: { bar: dragon }, 虎: { bar: tiger } }),
  );

/** `numbers(1, 11, 2)` is 01,02, … 11. */
export const numbers = (first: number, last: number, digits = 1): string =>
  Array.from({ length: last - first + 1 }, (_, index) =>
    String(first + index).padStart(digits, '0'),
  ).join();

export const square = (width: number, height: number) => ({ barShape: 'square', width, height });

export const margins = (xMargin: number, topMargin: number, bottomMargin: number) => ({
  xMargin,
  topMargin,
  bottomMargin,
});

/**
 * Selects play modes by their codes, in this order, and overrides the defaults of a mode or sub play mode by its code.
 */
export const vary = (
  catalogue: readonly PlayMode[],
  codes: string,
  checks: Readonly<Record<string, boolean>> = {},
): readonly PlayMode[] => {
  const recheck = <T extends { code: string; check: boolean }>(entry: T): T => ({
    ...entry,
    check: checks[entry.code] ?? entry.check,
  });
  return codes.split(',').flatMap((code) =>
    catalogue
      .filter((playMode) => playMode.code === code)
      .map((playMode) => ({
        ...recheck(playMode),
        subPlayModelList: playMode.subPlayModelList.map(recheck),
      })),
  );
};
