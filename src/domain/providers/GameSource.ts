/** The content of a game page: the address of the provider's game, or HTML sent by the server. */
export type GameSource = { readonly address: string } | { readonly html: string };

/** Accepts only http and https addresses. */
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
