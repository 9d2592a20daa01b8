/** A long name by its beginning and its end. */
export const shortenName = (name: string): string => {
  const signs = [...name];
  return signs.length > 6 ? `${signs.slice(0, 3).join('')}...${signs.slice(-3).join('')}` : name;
};
