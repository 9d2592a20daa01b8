/** The shortest text that reads back as the same number, with at least one digit after the point: 2 gives "2.0". */
export const formatDecimal = (value: number): string =>
  Number.isInteger(value) ? `${value}.0` : String(value);
