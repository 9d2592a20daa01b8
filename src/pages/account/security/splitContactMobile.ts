/** Splits a stored phone number into country code and number. Some were stored without a country code. */
export const splitContactMobile = (contactMobile: string) => {
  const [first = '', ...others] = contactMobile.split(' ');
  const [number] = others;
  return number === undefined
    ? { countryCode: '86', number: first }
    : { countryCode: first.replaceAll('+', '') || '86', number };
};
