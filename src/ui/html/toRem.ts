/** Converts the logical pixels of server texts. One is three pixels of the 1080-wide drawing. */
export const toRem = (pixels: number): string => `${Math.round(pixels * 300) / 10_000}rem`;
