/** A stored contact phone in its two parts. Some were stored as the number alone. */
export const splitContactMobile = (contactMobile: string) => {
  const [first = '', ...others] = contactMobile.split(' ');
  const [number] = others;
  return number === undefined
    ? { countryCode: '86', number: first }
    : { countryCode: first.replaceAll('+', '') || '86', number };
};
