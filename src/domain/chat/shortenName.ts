/** Shortens a long name to its beginning and end. */
export const shortenName = (name: string): string => {
  const signs = [...name];
  return signs.length > 6 ? `${signs.slice(0, 3).join('')}...${signs.slice(-3).join('')}` : name;
};
