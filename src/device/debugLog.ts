/** Logs a line in development. Never log session ids, tokens, passwords, codes or the text of messages. */
export const debugLog = (line: string) => {
  if (import.meta.env.DEV) console.debug(line);
};
