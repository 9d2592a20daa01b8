/*
 * Checks how the body of a page is read, with the reader for bets as the row reader. Valid bodies
 * must give converted rows and a paging block, and broken ones an error that names the path to the
 * bad value.
 */
import { describe, expect, it } from 'vitest';
import { LotteryOrder } from '../orders/LotteryOrder';
import { PageResult } from './PageResult';
import { Paginator } from './Paginator';

/**
 * The id is 2^53 - 1, the largest integer up to which numbers are exact, and comes back as text.
 * The state code goes the other way, from '1' to 1.
 */
const order = {
  id: 9007199254740991,
  createdTime: 1_750_000_000_000,
  totalMoney: { cent: 2000, amount: '2.00' },
  bettingContentDetail: '{"万位":"1,2"}',
  state: { code: '1', descrip: '已开奖' },
  awardResult: { code: 2 },
};
const readPage = PageResult.of(LotteryOrder.fromJson);

describe('PageResult', () => {
  it('reads rows and paging', () => {
    const page = readPage({ data: [order], paginator: { nextPage: 3, hasNextPage: true } });
    // A block that is present isn't filled up from the initial one, so the absent limit stays
    // undefined instead of 15.
    expect(page.paginator).toMatchObject({ nextPage: 3, hasNextPage: true, limit: undefined });
    expect(page.data[0]).toMatchObject({
      id: '9007199254740991',
      totalMoney: '2.00',
      winningMoney: '',
      bettingContentDetail: { 万位: '1,2' },
      state: { code: 1 },
    });
    expect(readPage({ data: [] }).paginator).toEqual(Paginator.initial);
  });

  // Paths count rows from 0, so data.1 is the second row. It fails the page although the row
  // before it is good.
  it.each([
    [null, 'body: expected an object'],
    [{ paginator: {} }, 'data: expected a value'],
    [{ data: {} }, 'data: expected a list'],
    [{ data: [order, null] }, 'data.1: expected an object'],
    [{ data: [{ ...order, state: { code: 2.5 } }] }, 'data.0.state.code: expected a whole number'],
    [{ data: [{ ...order, state: null }] }, 'data.0.state: expected a value'],
    [
      { data: [{ ...order, bettingContentDetail: '[]' }] },
      'data.0.bettingContentDetail: expected an object',
    ],
    [
      { data: [{ ...order, bettingContentDetail: '万位' }] },
      'data.0.bettingContentDetail: expected JSON text',
    ],
    [{ data: [], paginator: { nextPage: '3' } }, 'paginator.nextPage: expected a whole number'],
  ])('returns no rows for %j', (json, message) => {
    expect(() => readPage(json)).toThrow(message);
  });
});
