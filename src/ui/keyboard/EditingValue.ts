/** What a field holds and the range selected in it; `start` equals `end` where there is only a caret. */
export interface EditingValue {
  readonly text: string;
  readonly start: number;
  readonly end: number;
}

const replaceRange = (text: string, start: number, end: number, added: string): EditingValue => {
  const caret = start + added.length;
  return { text: text.slice(0, start) + added + text.slice(end), start: caret, end: caret };
};

/** Puts a text at the caret or in place of the selected range, cut to what `maxLength` leaves room for. */
export const addText = (
  { text, start, end }: EditingValue,
  added: string,
  maxLength: number,
): EditingValue => {
  const room = Math.max(0, maxLength - text.length + (end - start));
  return replaceRange(text, start, end, added.slice(0, room));
};

/** Removes the selected range, or else the character before the caret. */
export const deleteOne = ({ text, start, end }: EditingValue): EditingValue =>
  replaceRange(text, start === end ? Math.max(0, start - 1) : start, end, '');

export const keepDigits = (text: string): string => text.replace(/\D/g, '');

/** The whole number in a pasted text: "1,250.50元" is 1250, never 125050. */
export const keepWholeNumber = (text: string): string =>
  keepDigits(text.replace(/(\d)\.\d.*/s, '$1'));
