/** The text of a field and its selection. `start` equals `end` if there is only a caret. */
export interface EditingValue {
  readonly text: string;
  readonly start: number;
  readonly end: number;
}

const replaceRange = (text: string, start: number, end: number, added: string): EditingValue => {
  const caret = start + added.length;
  return { text: text.slice(0, start) + added + text.slice(end), start: caret, end: caret };
};

/** Inserts a text at the caret or replaces the selection, without exceeding `maxLength`. */
export const addText = (
  { text, start, end }: EditingValue,
  added: string,
  maxLength: number,
): EditingValue => {
  const room = Math.max(0, maxLength - text.length + (end - start));
  return replaceRange(text, start, end, added.slice(0, room));
};

/** Deletes the selection, or the character before the caret. */
export const deleteOne = ({ text, start, end }: EditingValue): EditingValue =>
  replaceRange(text, start === end ? Math.max(0, start - 1) : start, end, '');

export const keepDigits = (text: string): string => text.replace(/\D/g, '');

/** Converts full-width digits and signs to ASCII. */
const narrow = (text: string) =>
  text
    .replaceAll('。', '.')
    .replace(/[！-～]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - 0xfee0));

/** The text of a number field after typing, or undefined if it is no number. */
export const acceptNumber = (typed: string, hasDecimals: boolean): string | undefined => {
  const text = narrow(typed);
  if (!hasDecimals) return /^\d*$/.test(text) ? text : undefined;
  return /^\d*\.?\d{0,2}$/.test(text) ? text.replace(/^\.$/, '0.') : undefined;
};

/** The number in a pasted text: 1250.50 for "1,250.50元", or 1250 in a field for whole numbers. */
export const readPasted = (pasted: string, hasDecimals: boolean): string => {
  const text = narrow(pasted);
  if (!hasDecimals) return keepDigits(text.replace(/(\d)\.\d.*/s, '$1'));
  // Rejects several numbers, and notations such as "1e3".
  const [, whole = '', decimals = ''] =
    /^[^\d.]*(?=\.?\d)(\d*)(?:(\.\d{1,2})\d*)?\D*$/.exec(text.replace(/,(?=\d{3}(?!\d))/g, '')) ??
    [];
  return whole + decimals;
};
