/** A length in the logical pixels of server texts; one is three pixels of the drawing. */
export const toRem = (pixels: number): string => `${Math.round(pixels * 300) / 10_000}rem`;
