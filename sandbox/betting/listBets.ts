/** The selected texts of each row. */
export type Rows = readonly (readonly string[])[];

/** A single bet: its texts, and the places of the draw that they refer to. */
export interface Bet {
  readonly texts: readonly string[];
  readonly places: readonly number[];
}

/** Lists the single bets of a selection. An incomplete or too large selection has none. */
export type ListBets = (rows: Rows, positions: readonly number[]) => readonly Bet[];

const combine = <T>(items: readonly T[], size: number): readonly (readonly T[])[] =>
  size === 0
    ? [[]]
    : items.flatMap((item, index) =>
        combine(items.slice(index + 1), size - 1).map((others) => [item, ...others]),
      );

const multiply = (rows: Rows): Rows =>
  rows.reduce<Rows>((bets, row) => bets.flatMap((bet) => row.map((text) => [...bet, text])), [[]]);

/** Each bar is a bet on the place of its row. */
export const eachBar: ListBets = (rows) =>
  rows.flatMap((row, place) => row.map((text) => ({ texts: [text], places: [place] })));

/** One text of each row. The rows refer to the draw's places from `first` on. */
export const fromEveryRow =
  (first = 0, isDistinct = false): ListBets =>
  (rows) =>
    multiply(rows)
      .filter((texts) => !isDistinct || new Set(texts).size === texts.length)
      .map((texts) => ({ texts, places: texts.map((_, index) => first + index) }));

/** One text from each of any `size` rows. */
export const fromAnyRows =
  (size: number): ListBets =>
  (rows) =>
    combine([...rows.keys()], size).flatMap((places) =>
      multiply(places.map((place) => rows[place] ?? [])).map((texts) => ({ texts, places })),
    );

const from =
  (places: readonly number[], list: (rows: Rows) => Rows): ListBets =>
  (rows) =>
    list(rows).map((texts) => ({ texts, places }));

/** Every group of `size` texts in the first row. */
export const everyGroup = (size: number, places: readonly number[], most = Infinity) =>
  from(places, ([row = []]) => (row.length > most ? [] : combine(row, size)));

/** Two numbers, one of them twice. */
export const groupThree = (places: readonly number[]) =>
  from(places, ([row = []]) =>
    combine(row, 2).flatMap(([a = '', b = '']) => [
      [a, a, b],
      [a, b, b],
    ]),
  );

/** Two numbers, each of them twice. */
export const twoPairs = (places: readonly number[]) =>
  from(places, ([row = []]) => combine(row, 2).map((pair) => [...pair, ...pair]));

/** A number of the first row `times` times, with `size` others of the second. */
export const oneWithOthers = (times: number, size: number, places: readonly number[]) =>
  from(places, ([ones = [], others = []]) =>
    ones.flatMap((one) =>
      combine(
        others.filter((other) => other !== one),
        size,
      ).map((rest) => [...Array(times).fill(one), ...rest]),
    ),
  );

/** Each bet contains the whole first row and is filled up to `size` from the second. */
export const bankersAndDrags = (size: number, places: readonly number[]) =>
  from(places, ([bankers = [], drags = []]) =>
    bankers.length === 0 || bankers.length >= size || drags.some((drag) => bankers.includes(drag))
      ? []
      : combine(drags, size - bankers.length).map((rest) => [...bankers, ...rest]),
  );

/** The whole row as one bet. */
export const wholeRow = (least: number, most: number, places: readonly number[]) =>
  from(places, ([row = []]) => (row.length < least || row.length > most ? [] : [row]));

/** Repeats the bets of `list` for every group of `size` selected positions. */
export const atPositions =
  (size: number, list: (places: readonly number[]) => ListBets): ListBets =>
  (rows, positions) =>
    combine(positions, size).flatMap((places) => list(places)(rows, positions));

/** Every three-digit number whose digit sum is selected and that passes `isBet`. */
export const digitSums = (isBet: (digits: string) => boolean) =>
  from([0, 1, 2], ([sums = []]) =>
    Array.from({ length: 1000 }, (_, number) => String(number).padStart(3, '0'))
      .filter(isBet)
      .map((digits) => [...digits])
      .filter((digits) =>
        sums.includes(String(digits.reduce((sum, digit) => sum + Number(digit), 0))),
      ),
  );
