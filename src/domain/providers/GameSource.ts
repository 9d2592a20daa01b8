/** What a game page shows: the address of the provider's game, or the game's page as the server has sent it. */
export type GameSource = { readonly address: string } | { readonly html: string };

/** Takes only what a browser fetches from a server. */
export const readGameAddress = (text: string): GameSource => {
  const address = text.trim();
  if (!/^https?:\/\/[^\s/]/i.test(address)) throw new RangeError('not the address of a game');
  return { address };
};

/** Some providers answer with an address, some with the page itself. */
export const readGamePage = (text: string): GameSource => {
  if (/^\s*https?:\/\/\S+\s*$/i.test(text)) return readGameAddress(text);
  if (!text.trim()) throw new RangeError('no game');
  return { html: text };
};
