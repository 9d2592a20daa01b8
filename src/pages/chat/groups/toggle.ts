/** Takes an id out of those that are chosen, or puts it behind them. */
export const toggle = (chosen: readonly string[], id: string): readonly string[] =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
