import { describe, expect, it } from 'vitest';
import { parseJson } from './parseJson';
import { readId, readInteger, readNumber, readText, readTolerantInteger, required } from './read';

describe('parseJson', () => {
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
    expect(readTolerantInteger(map, 'c')).toBe(12);
    expect(() => required(readText, map, 'd')).toThrow('d: expected a value');
    expect(() => readInteger(map, 'b')).toThrow('b: expected a whole number');
    expect(() => readNumber(map, 'c')).toThrow('c: expected a number');
    expect(() => readText(map, 'a')).toThrow('a: expected a text');
  });
});
