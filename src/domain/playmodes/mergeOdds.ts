import type { PlayMode, RowBar, SelectRow, SubPlayMode } from './PlayMode';

/** In these sub play modes, the second label of each bar (the numbers of a zodiac sign) comes from the server. */
const signCodes =
  /^(hx_z|hx_bz|txzxyxzx_tx|txzxyxzx_zx|txzxyxzx_yx|lxlw_elx|lxlw_slx|lxlw_silx|lxlw_wlx)$/;

const isPositive = (odds: number | undefined): odds is number => odds !== undefined && odds > 0;

/** Where each bar has its own odds, returns only the bars that the server has priced, in its order. */
const priceBars = (bars: readonly RowBar[], priced: readonly RowBar[]): readonly RowBar[] =>
  priced.flatMap(({ text, bonus }) =>
    isPositive(bonus)
      ? bars.filter((bar) => bar.text === text).map((bar) => ({ ...bar, bonus }))
      : [],
  );

const labelBars = (bars: readonly RowBar[], labelled: readonly RowBar[]): readonly RowBar[] =>
  bars.map((bar) => {
    const label = labelled.find(({ text }) => text === bar.text)?.bar;
    return label?.trim() ? { ...bar, bar: label } : bar;
  });

const mergeRow = (sub: SubPlayMode, row: SelectRow, answer: SelectRow): SelectRow => {
  const bars = sub.bonusType === 3 ? priceBars(row.rowBars, answer.rowBars) : row.rowBars;
  return {
    ...row,
    bonus: sub.bonusType === 4 ? answer.bonus : row.bonus,
    rowBars: signCodes.test(sub.code) ? labelBars(bars, answer.rowBars) : bars,
  };
};

/** Matches rows by name. A row whose name the catalogue lacks is matched by its position. */
const mergeRows = (sub: SubPlayMode, answers: readonly SelectRow[]): readonly SelectRow[] => {
  const names = new Set(sub.selectRowList.map(({ name }) => name));
  return sub.selectRowList.map((row, index) => {
    const inPlace = answers[index];
    const answer =
      answers.find(({ name }) => name === row.name) ??
      (inPlace && !names.has(inPlace.name) ? inPlace : undefined);
    return answer ? mergeRow(sub, row, answer) : row;
  });
};

const mergeSubPlayMode = (sub: SubPlayMode, answer: SubPlayMode): SubPlayMode => ({
  ...sub,
  returnRatio: answer.returnRatio,
  canRepeat: answer.canRepeat ?? sub.canRepeat,
  maxUnitPrice: answer.maxUnitPrice ?? sub.maxUnitPrice,
  bonus: isPositive(answer.bonus) ? answer.bonus : sub.bonus,
  userBonus: isPositive(answer.userBonus) ? answer.userBonus : sub.userBonus,
  selectRowList: mergeRows(sub, answer.selectRowList),
});

const findByCode = <T extends { readonly code: string }>(list: readonly T[], code: string) =>
  list.find((entry) => entry.code === code);

/**
 * Merges the server's odds into the catalogue. The server decides which play modes and priced bars are offered; those
 * that the catalogue lacks are ignored.
 */
export const mergeOdds = (
  catalogue: readonly PlayMode[],
  answer: readonly PlayMode[],
): readonly PlayMode[] =>
  catalogue.flatMap((playMode) => {
    const offered = findByCode(answer, playMode.code);
    if (!offered) return [];
    const subPlayModelList = playMode.subPlayModelList.map((sub) => {
      const priced = findByCode(offered.subPlayModelList, sub.code);
      return priced ? mergeSubPlayMode(sub, priced) : sub;
    });
    return [{ ...playMode, subPlayModelList }];
  });
