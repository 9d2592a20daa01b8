/** Returns how many rows fill the screen beside its bars. Both heights are in rem, and the least that occurs. */
export const countRowsInView = (row: number, bars: number) => {
  // As in look.css.
  const rem = Math.min(innerWidth, 540) / 10.8;
  return Math.ceil((innerHeight / rem - bars) / row);
};
