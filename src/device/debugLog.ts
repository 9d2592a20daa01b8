/**
 * The diagnostic log: plain lines, in development only. Session ids, tokens, passwords, codes and the text of
 * messages never go into it.
 */
export const debugLog = (line: string) => {
  if (import.meta.env.DEV) console.debug(line);
};
