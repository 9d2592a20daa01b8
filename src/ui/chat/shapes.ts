/** Outlines of round shapes as parts of a path, for pictures that are drawn from data. */
export const ellipse = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

export const circle = (x: number, y: number, r: number) => ellipse(x, y, r, r);
