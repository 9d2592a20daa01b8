/** Counts the whole money units in an amount. The margin absorbs rounding errors: 0.3 元 are 3 角. */
export const countUnits = (money: number, unit: number) => Math.floor(money / unit + 1e-9);
