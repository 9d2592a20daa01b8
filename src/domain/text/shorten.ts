/** More accents on one letter than any language needs. */
const heaps = /(\p{M}{8})\p{M}+/gu;

/**
 * Cuts a text of another member that is longer than `most`, and heaps of accents in it. Rendering 400 kB can block a phone
 * for minutes, and a few hundred accents on one letter for half a second.
 */
export const shorten = (text: string, most: number): string => {
  // The cut must not leave half a surrogate pair.
  const short =
    text.length > most ? `${text.slice(0, most).replace(/[\ud800-\udbff]$/, '')}…` : text;
  return short.replace(heaps, '$1');
};
