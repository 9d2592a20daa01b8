/**
 * The odds of so many bets in a row. A full selection makes 100,000 bets, nearly always with the same odds, so an
 * order keeps runs in place of an entry for each bet.
 */
export interface OddsRun {
  readonly odds: number;
  readonly times: number;
}

export const mergeOddsRuns = (runs: readonly OddsRun[]): readonly OddsRun[] => {
  const merged: OddsRun[] = [];
  for (const run of runs) {
    const last = merged.at(-1);
    if (last?.odds === run.odds)
      merged[merged.length - 1] = { ...last, times: last.times + run.times };
    else if (run.times > 0) merged.push(run);
  }
  return merged;
};
