/**
 * Consecutive bets with the same odds. A full selection makes 100,000 bets, nearly all at the same odds, so orders
 * store runs.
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
