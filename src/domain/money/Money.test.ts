import { describe, expect, it } from 'vitest';
import { Money } from './Money';

describe('Money', () => {
  it.each([
    ['23456.789', '2.35万'],
    ['100000000', '10000.00万'],
    ['100000000.01', '1.00亿'],
    ['10000', '10000.00'],
    ['10000.01', '1.00万'],
    ['-200000', '-200000.00'],
    ['1.005', '1.00'],
    ['0.125', '0.13'],
  ])('shows %s as %s', (text, shown) => {
    expect(Money.fromText(text).printString).toBe(shown);
  });

  it.each([
    ['2.01', 2010],
    ['4.35', 4350],
    ['1001.1', 1001100],
    ['200', 200000],
    ['.5', 500],
    ['5.', 5000],
    ['0.0019', 1],
    ['-2.0199', -2019],
    ['-0', 0],
  ])('counts %s as %i thousandths', (text, cent) => {
    expect(Money.fromText(text).cent).toBe(cent);
  });

  it.each(['', '.', 'abc', '1,5', '1 000', '1e3', 'Infinity'])('refuses the text "%s"', (text) => {
    expect(() => Money.fromText(text)).toThrow('not an amount');
  });

  it('keeps both values as the server sends them', () => {
    expect(Money.fromJson({ cent: 2345678, amount: '2345.678' })).toEqual({
      cent: 2345678,
      value: 2345.678,
      amount: '2345.678',
      printString: '2345.68',
    });
    expect(Money.fromJson({ cent: '1500', amount: 5 })).toMatchObject({ cent: 1500, value: 5 });
    expect(Money.fromCent(12345)).toMatchObject({ value: 12.345, amount: '12.35' });
  });

  it.each([
    [null, 'body: expected an object'],
    [{ amount: '1.00' }, 'cent: expected a whole number'],
    [{ cent: 1000 }, 'amount: expected an amount'],
    [{ cent: 1000, amount: 'abc' }, 'amount: expected an amount'],
    [{ cent: 1000, amount: true }, 'amount: expected an amount'],
  ])('fails on %j', (json, message) => {
    expect(() => Money.fromJson(json)).toThrow(message);
  });
});
