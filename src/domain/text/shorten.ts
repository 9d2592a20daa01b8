/** Cuts a text of another member that is longer than `most`, because rendering 400 kB can block a phone for minutes. */
export const shorten = (text: string, most: number): string =>
  // The cut must not leave half a surrogate pair.
  text.length > most ? `${text.slice(0, most).replace(/[\ud800-\udbff]$/, '')}…` : text;
