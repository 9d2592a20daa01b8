/*
 * Checks the list loader against a scripted server: which pages it asks for, which rows it holds,
 * and how it treats answers that come late, fail or repeat rows. `openList` records the requests
 * in order, and a test settles them by index in whatever order it needs, then reads the loader's
 * state. Settling has to be awaited first, because the loader takes in a result asynchronously.
 * The tests in pages of three use a small simulated server instead, whose records grow between
 * requests.
 */
import { describe, expect, it } from 'vitest';
import type { PageResult } from '../../domain/paging/PageResult';
import { Paginator } from '../../domain/paging/Paginator';
import { createListLoader, type ListSource } from './createListLoader';

/**
 * The arguments of one request and the means to settle it. An answer without `nextPage` is the
 * last page.
 */
interface Call {
  readonly page: number;
  readonly filter: string;
  readonly rows: readonly string[];
  answer(rows: readonly string[], nextPage?: number, totalCount?: number): Promise<void>;
  fail(): Promise<void>;
}

/**
 * A timer fires after the pending promise callbacks, so by then the loader has passed its `await`
 * and stored the result or the error.
 */
const settle = () => new Promise<void>((resolve) => setTimeout(resolve, 0));

/** A list whose server answers when the test says so. */
const openList = (filter = 'all', options: Partial<ListSource<string, string>> = {}) => {
  // In order of request. Index 0 exists as soon as `openList` returns, because following the first
  // filter calls `fetch` synchronously.
  const calls: Call[] = [];
  const fetch = (page: number, wanted: string, rows: readonly string[]) =>
    new Promise<PageResult<string>>((resolve, reject) => {
      calls.push({
        page,
        filter: wanted,
        rows,
        answer(data, nextPage, totalCount = 0) {
          const hasNextPage = nextPage !== undefined;
          resolve({
            data,
            paginator: { ...Paginator.initial, hasNextPage, nextPage: nextPage ?? 1, totalCount },
          });
          return settle();
        },
        fail() {
          reject(new Error('lost'));
          return settle();
        },
      });
    });
  const loader = createListLoader<string, string>();
  // The source is a new object each time, but filters are compared by their JSON, so only another
  // filter starts a load.
  const show = (next: string) => loader.follow({ fetch, filter: next, ...options });
  show(filter);
  const call = (index: number) => {
    const found = calls[index];
    if (!found) throw new Error(`There was no call ${index}`);
    return found;
  };
  return { loader, calls, call, show, rows: () => loader.getState().rows };
};

describe('createListLoader', () => {
  it('loads the page number that the server sent, and stops after the last page', async () => {
    const { loader, calls, call, rows } = openList();
    await call(0).answer(['a', 'b'], 7);
    loader.loadMore();
    // This call and the refresh are dropped while page 7 is on its way, which leaves two requests
    // instead of four.
    loader.loadMore();
    loader.refresh();
    expect(calls).toHaveLength(2);
    expect(call(1)).toMatchObject({ page: 7, rows: ['a', 'b'] });
    await call(1).answer(['c']);
    expect(rows()).toEqual(['a', 'b', 'c']);
    loader.loadMore();
    expect(calls).toHaveLength(2);
    loader.refresh();
    // A first page follows no rows, so none are passed on, and its answer replaces `a`, `b` and
    // `c` instead of joining them.
    expect(call(2)).toMatchObject({ page: 1, rows: [] });
    await call(2).answer(['d']);
    expect(rows()).toEqual(['d']);
  });

  it('shows the rows of the latest filter, even if its answer arrives first', async () => {
    const { loader, call, show, rows } = openList('monday');
    show('tuesday');
    // The same filter again requests nothing, so `wednesday` is call 2, not 3.
    show('tuesday');
    show('wednesday');
    await call(2).answer(['wednesday 1'], 2);
    // Both older loads have been superseded. Neither a late answer nor a late failure may touch
    // the state.
    await call(0).answer(['monday 1']);
    await call(1).fail();
    expect(rows()).toEqual(['wednesday 1']);
    loader.loadMore();
    // The new filter also supersedes a next page: call 3 was page 2 of `wednesday`, call 4 is page
    // 1 of `monday`.
    show('monday');
    await call(4).answer(['monday 1'], 2);
    await call(3).answer(['wednesday 2']);
    expect(rows()).toEqual(['monday 1']);
    expect(loader.getState()).toMatchObject({ loading: undefined, failed: undefined });
  });

  it('retries a failed page', async () => {
    const { loader, call, rows } = openList();
    await call(0).fail();
    expect(loader.getState()).toMatchObject({ rows: undefined, failed: { page: 'first' } });
    loader.refresh();
    // The failure goes when the page is asked for again, before any answer.
    expect(loader.getState().failed).toBeUndefined();
    await call(1).answer(['a'], 2);
    loader.loadMore();
    await call(2).fail();
    expect(loader.getState()).toMatchObject({ rows: ['a'], failed: { page: 'next' } });
    loader.loadMore();
    // A failed next page leaves the paginator alone, so the retry asks for the same number.
    expect(call(3).page).toBe(2);
    await call(3).answer(['b']);
    expect(rows()).toEqual(['a', 'b']);
  });

  it('keeps the rows after a failed refresh, without loading more', async () => {
    const { loader, calls, call, rows } = openList();
    await call(0).answer(['a'], 2);
    loader.refresh();
    await call(1).fail();
    // The first answer promised page 2, but the failed refresh withdrew that promise, so no third
    // request follows.
    loader.loadMore();
    expect(rows()).toEqual(['a']);
    expect(calls).toHaveLength(2);
  });

  it.each([
    { keepsRows: false, whileLoading: undefined },
    { keepsRows: true, whileLoading: ['a'] },
  ])('removes the rows if a new filter fails (keepsRows: $keepsRows)', async (setting) => {
    const { loader, call, show, rows } = openList('monday', { keepsRows: setting.keepsRows });
    await call(0).answer(['a'], 2);
    show('tuesday');
    expect(rows()).toEqual(setting.whileLoading);
    // Rows kept during the load must go now, or those of `monday` would pass for rows of
    // `tuesday`.
    await call(1).fail();
    expect(rows()).toBeUndefined();
    expect(loader.getState().paginator).toEqual(Paginator.initial);
  });

  it('edits rows during a load and appends the new page', async () => {
    const { loader, call, rows } = openList();
    await call(0).answer(['a', 'b'], 2);
    loader.loadMore();
    // The answer is joined to the rows held when it arrives, not to those held when it was
    // requested, so `a` doesn't come back.
    loader.editRows((held) => held.filter((row) => row !== 'a'));
    await call(1).answer(['c']);
    expect(rows()).toEqual(['b', 'c']);
  });

  it('shows a row once if new records have moved it to a later page', async () => {
    const { loader, call, rows } = openList('all', { getKey: (row) => row });
    await call(0).answer(['d', 'c'], 2);
    loader.loadMore();
    // This page repeats the first and adds no row, yet the next number moves from 2 to 3, so
    // loading may go on.
    await call(1).answer(['d', 'c'], 3);
    loader.loadMore();
    await call(2).answer(['c', 'b']);
    expect(rows()).toEqual(['d', 'c', 'b']);
  });

  it('shows a row without a key once if new records have moved it to the next page', async () => {
    const { loader, call, rows } = openList();
    await call(0).answer(['c', 'b', 'b'], 2, 6);
    loader.loadMore();
    // The total grows from 6 to 7: one new record has pushed the last `b` of page 1 to the start
    // of page 2. Only the second `b` here is another row.
    await call(1).answer(['b', 'b', 'a'], 3, 7);
    expect(rows()).toEqual(['c', 'b', 'b', 'b', 'a']);
    loader.loadMore();
    // The total is still 7, so nothing has moved and this `a` counts as a further row.
    await call(2).answer(['a'], undefined, 7);
    expect(rows()).toEqual(['c', 'b', 'b', 'b', 'a', 'a']);
  });

  describe.each([
    ['rows without keys, some of them equal', 'dccccba', {}],
    ['rows with keys', 'gfedcba', { getKey: String }],
  ])('in pages of three %s', (_, old, options) => {
    it.each([
      { arrivals: [1] },
      { arrivals: [2] },
      { arrivals: [3] },
      { arrivals: [4] },
      { arrivals: [6] },
      { arrivals: [20] },
      { arrivals: [1000] },
      { arrivals: [3, 1] },
      { arrivals: [2, 2, 2, 2] },
    ])(
      'continues after the last row when new ones have arrived before each page: $arrivals',
      async ({ arrivals }) => {
        // The leading 0 lets page 1 arrive before any new record.
        const counts = [0, ...arrivals];
        let records = [...old];
        const loader = createListLoader<string>();
        let requests = 0;
        loader.follow({
          async fetch(page) {
            requests += 1;
            // Records arrive before the page is cut, and at the front. After one arrival, the row
            // at index 2 is at index 3, where page 2 starts, so it comes twice.
            for (let count = counts.shift() ?? 0; count > 0; count -= 1)
              records = [`new ${records.length}`, ...records];
            const start = 3 * (page - 1);
            const paginator = {
              hasNextPage: start + 3 < records.length,
              limit: 3,
              nextPage: page + 1,
              totalCount: records.length,
            };
            return { data: records.slice(start, start + 3), paginator };
          },
          ...options,
        });
        await settle();
        while (loader.getState().paginator.hasNextPage) {
          loader.loadMore();
          await settle();
        }
        // A new record among the rows fails this just as a missing or repeated old one does.
        expect(loader.getState().rows?.join('')).toBe(old);
        // Not one for each page of new records.
        expect(requests).toBeLessThan(8);
      },
    );
  });

  it('skips no row if many new ones have come to the end of the list', async () => {
    const { loader, call, rows } = openList('members', { getKey: (row) => row });
    await call(0).answer(['a', 'b'], 2, 3);
    loader.loadMore();
    // Five records have joined at the end, so page 2 still starts right after `b`, although the
    // total went from 3 to 8.
    await call(1).answer(['c', 'd'], 3, 8);
    // Joining this page would leave a gap after `d`, so the rows end there and page 3 remains the
    // next.
    await call(2).answer(['g', 'h'], undefined, 8);
    expect(rows()).toEqual(['a', 'b', 'c', 'd']);
    expect(loader.getState().paginator.nextPage).toBe(3);
  });

  it('skips no row if earlier ones have left the list meanwhile', async () => {
    const { loader, calls, call, rows } = openList('open', { getKey: (row) => row });
    await call(0).answer(['e', 'd'], 2, 5);
    loader.loadMore();
    // One record has left, so `c` has moved up to page 1 and page 2 starts at `b`. Page 1 has to
    // be read again to find it.
    await call(1).answer(['b', 'a'], undefined, 4);
    expect(call(2).page).toBe(1);
    await call(2).answer(['d', 'c'], 2, 4);
    expect(rows()).toEqual(['e', 'd', 'c', 'b', 'a']);
    expect(calls).toHaveLength(3);
  });

  it('skips no row if the next page is empty because an earlier one has left the list', async () => {
    const { loader, call, rows } = openList('open', { getKey: (row) => row });
    await call(0).answer(['c', 'b'], 2, 3);
    loader.loadMore();
    // With two records left, both fit on page 1, so an empty page 2 doesn't mean that `a` was
    // shown.
    await call(1).answer([], undefined, 2);
    await call(2).answer(['b', 'a'], undefined, 2);
    expect(rows()).toEqual(['c', 'b', 'a']);
  });

  it('skips no row if more than a page of earlier ones have left the list', async () => {
    const { loader, calls, call, rows } = openList('open', { getKey: (row) => row });
    await call(0).answer(['e'], 3, 40);
    loader.loadMore();
    await call(1).answer(['a'], undefined, 20);
    await call(2).answer(['d', 'c'], 2, 20);
    await call(3).answer(['b'], 3, 20);
    // The earlier pages are read again from the first. `a` arrived before `d`, `c` and `b` but
    // still comes last.
    expect(calls.map(({ page }) => page)).toEqual([1, 3, 1, 2]);
    expect(rows()).toEqual(['e', 'd', 'c', 'b', 'a']);
  });

  it('requests no earlier page again if an answer names no total', async () => {
    const { loader, calls, call, rows } = openList('open', { getKey: (row) => row });
    await call(0).answer(['c', 'b'], 9, 300);
    loader.loadMore();
    // The total defaults to 0 here, which mustn't be taken for a fall from 300.
    await call(1).answer(['a']);
    expect(calls).toHaveLength(2);
    expect(rows()).toEqual(['c', 'b', 'a']);
  });

  it('shows all rows without a key', async () => {
    // An empty key gives way to the row's place, 0 and 1 here. Otherwise both rows would share one
    // key and `a` would be lost.
    const { call, rows } = openList('all', { getKey: () => '' });
    await call(0).answer(['a', 'b']);
    expect(rows()).toEqual(['a', 'b']);
  });

  it.each([
    ['an empty page', [], 3],
    ['the same page again', ['a', 'b'], 2],
  ])('stops after %s, even if the server promises more', async (_, page, nextPage) => {
    const { loader, calls, call, rows } = openList('all', { getKey: (row) => row });
    await call(0).answer(['a', 'b'], 2);
    loader.loadMore();
    // The empty page ends the list although its next number, 3, is new. The repeated one ends it
    // because it adds no row and names page 2 again.
    await call(1).answer(page, nextPage);
    loader.loadMore();
    expect(calls).toHaveLength(2);
    expect(rows()).toEqual(['a', 'b']);
  });
});
