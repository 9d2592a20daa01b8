/*
 * Checks the pure functions behind the number field with tables of input and expected result.
 * Selections are drawn into the digits, so a comparison covers the caret as well as the text.
 */
import { describe, expect, it } from 'vitest';
import { acceptNumber, addText, deleteOne, type EditingValue, readPasted } from './EditingValue';

/** In "1[23]4" the digits 23 are selected, in "12|34" the caret is in the middle. */
const parse = (drawing: string): EditingValue => {
  const start = drawing.search(/[[|]/);
  // The opening bracket isn't part of the text, so the closing one is one place too far: in
  // "1[23]4" it is at 4 and the selection ends at 3.
  const end = drawing.includes(']') ? drawing.indexOf(']') - 1 : start;
  return { text: drawing.replace(/\D/g, ''), start, end };
};

describe('editing a number', () => {
  it.each([
    ['1|2', '5', '15|2'],
    ['1[23]4', '9', '19|4'],
    ['[1234]', '7', '7|'],
    ['123456|78', '9', '123456|78'],
    ['123456[78]', '999', '12345699|'],
    ['123456|', '789', '12345678|'],
  ])('in %s, typing %s gives %s', (before, added, after) => {
    // With a limit of 8, replacing two of eight digits leaves room for two, so "999" is cut to
    // "99".
    expect(addText(parse(before), added, 8)).toEqual(parse(after));
  });

  it.each([
    ['123|4', '12|4'],
    ['|1234', '|1234'],
    ['1[23]4', '1|4'],
    ['[12]34', '|34'],
    ['[1234]', '|'],
  ])('deleting at %s gives %s', (before, after) => {
    expect(deleteOne(parse(before))).toEqual(parse(after));
  });

  it.each([
    ['1,250.50元', '1250'],
    ['￥ 20', '20'],
    ['12ab3', '123'],
    ['第3期.', '3'],
    ['abc', ''],
  ])('%s is taken as %s', (pasted, number) => {
    expect(readPasted(pasted, false)).toBe(number);
  });

  // Decimals are cut, not rounded: .905 becomes .90.
  it.each([
    ['1,250.50元', '1250.50'],
    ['￥ ２０．５', '20.5'],
    ['余额：12,345,678.905', '12345678.90'],
    ['.5元', '.5'],
    ['共 3元。', '3'],
    ['1e3', ''],
    ['12.34.56', ''],
    ['2027-01-01', ''],
    ['1250,50', ''],
    ['...', ''],
  ])('%s is taken as the amount %s', (pasted, amount) => {
    expect(readPasted(pasted, true)).toBe(amount);
  });

  it.each([
    ['１２', '12'],
    ['12。', '12.'],
    ['.', '0.'],
    ['007.50', '007.50'],
    ['1.234', undefined],
    ['1.2.', undefined],
    ['1e3', undefined],
    ['-1', undefined],
  ])('%s leaves %s in a field for amounts', (typed, held) => {
    expect(acceptNumber(typed, true)).toBe(held);
  });
});
