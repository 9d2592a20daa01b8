/*
 * Checks the way from JSON text to typed records: `parseJson` keeps the digits of long integers,
 * the readers check single members, and `record` combines them. Refusals are compared by message,
 * because it carries the path to the wrong field.
 */
import { describe, expect, it } from 'vitest';
import { parseJson } from './parseJson';
import {
  from,
  needed,
  orElse,
  readId,
  readInteger,
  readNumber,
  readText,
  readTolerantInteger,
  required,
} from './read';
import { record } from './record';

describe('parseJson', () => {
  // Doubles are exact for integers up to 9007199254740991, so 9007199254740993 becomes a text,
  // while 1234567890123456, also 16 digits long, stays a number. Digits inside a text must stay
  // untouched, even after an escaped quote. Long decimals are rounded as usual.
  it.each([
    ['{"id":9007199254740993}', { id: '9007199254740993' }],
    ['{"id": -92233720368547758080}', { id: '-92233720368547758080' }],
    ['{"id":1234567890123456}', { id: 1234567890123456 }],
    ['[9223372036854775807,1]', ['9223372036854775807', 1]],
    [
      '{"t":"see [9223372036854775807, \\"9223372036854775807"}',
      { t: 'see [9223372036854775807, "9223372036854775807' },
    ],
    [
      '{"odds":1.98000000000000001,"n":[12345678901234567]}',
      { odds: 1.98, n: ['12345678901234567'] },
    ],
  ])('reads %s', (text, value) => {
    expect(parseJson(text)).toEqual(value);
  });
});

describe('readers', () => {
  it('take numbers by value and keep texts and numbers apart', () => {
    const map = parseJson(
      '{"a":2000.0,"b":2.5,"c":"12","d":null,"e":9223372036854775807}',
    ) as never;
    expect(readInteger(map, 'a')).toBe(2000);
    expect(readNumber(map, 'b')).toBe(2.5);
    expect(readId(map, 'c')).toBe('12');
    expect(readId(map, 'e')).toBe('9223372036854775807');
    expect(readText(map, 'd')).toBeUndefined();
    // The tolerant reader accepts the text "12", which `readNumber` refuses below.
    expect(readTolerantInteger(map, 'c')).toBe(12);
    expect(() => required(readText, map, 'd')).toThrow('d: expected a value');
    expect(() => readInteger(map, 'b')).toThrow('b: expected a whole number');
    expect(() => readNumber(map, 'c')).toThrow('c: expected a number');
    expect(() => readText(map, 'a')).toThrow('a: expected a text');
  });
});

describe('record', () => {
  const read = record({
    id: readId,
    time: needed(readInteger),
    count: orElse(readInteger, 1),
    link: from('link_url', readText),
    expect: from('last.draw.expect', orElse(readText, '')),
  });

  it('reads records as described by their members', () => {
    // Only null and missing members count as absent, so a time of 0 satisfies `needed`, while the
    // null count becomes 1.
    const json = { id: 7, time: 0, count: null, link_url: 'a', last: { draw: { expect: '8' } } };
    expect(read(json)).toEqual({ id: '7', time: 0, count: 1, link: 'a', expect: '8' });
    // `toEqual` ignores undefined members, so the absent `link` isn't listed. The missing `draw`
    // is treated as an empty object, which lets the default apply.
    expect(read({ id: '7', time: 1, last: {} })).toEqual({
      id: '7',
      time: 1,
      count: 1,
      expect: '',
    });
  });

  // Each level puts its key in front of the error's path, which gives "last.draw.expect" for the
  // innermost value.
  it.each([
    [[], 'body: expected an object'],
    [{ id: 7 }, 'time: expected a value'],
    [{ id: 7, time: 1, link_url: 8 }, 'link_url: expected a text'],
    [{ id: 7, time: 1, last: 8 }, 'last: expected an object'],
    [{ id: 7, time: 1, last: { draw: { expect: 8 } } }, 'last.draw.expect: expected a text'],
  ])('refuses %j', (json, message) => {
    expect(() => read(json)).toThrow(message);
  });
});
