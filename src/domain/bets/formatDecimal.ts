/** Returns the shortest text that parses to the same number, with at least one decimal: 2 becomes "2.0". */
export const formatDecimal = (value: number): string =>
  Number.isInteger(value) ? `${value}.0` : String(value);
