import { debugLog } from '../../device/debugLog';
import type { PageResult } from '../../domain/paging/PageResult';
import { Paginator } from '../../domain/paging/Paginator';
import { createObservable } from '../../store/observable';

export interface ListSource<Row, Filter = undefined> {
  /** Asks for one page; `rows` are those that it will follow, none for page 1. */
  readonly fetch: (
    page: number,
    filter: NoInfer<Filter>,
    rows: readonly Row[],
  ) => Promise<PageResult<Row>>;
  /** What the list is narrowed to: plain values. Another value loads the list anew. */
  readonly filter?: Filter;
  /**
   * The number that no other row has; empty where the server left it out. With it a row keeps its focus and its state
   * when others go, and one that a later page brings again, because new records have moved it there, isn't shown twice.
   */
  readonly getKey?: (row: Row) => string;
  /** Whether the rows of the previous filter stay in view until those of the new one arrive. */
  readonly keepsRows?: boolean;
}

export interface ListState<Row> {
  /** Absent until a first page has arrived. */
  readonly rows: readonly Row[] | undefined;
  readonly paginator: Paginator;
  /** The page that is on its way. */
  readonly loading: 'first' | 'next' | undefined;
  /** The page that failed last, until it is asked for again. */
  readonly failed: { readonly page: 'first' | 'next'; readonly error: unknown } | undefined;
  /** How many first pages have arrived. */
  readonly round: number;
}

const nothingLoaded = { rows: undefined, paginator: Paginator.initial };

/**
 * The rows of a paged list and the one load that may be under way for it. A new filter supersedes that load; anything
 * else that is asked for meanwhile is dropped.
 */
export const createListLoader = <Row, Filter = undefined>() => {
  const state = createObservable<ListState<Row>>({
    ...nothingLoaded,
    loading: undefined,
    failed: undefined,
    round: 0,
  });
  let source: ListSource<Row, Filter> | undefined;
  let rowsAreOfOtherFilter = false;
  let latestLoad = 0;

  const change = (changes: Partial<ListState<Row>>) => state.set({ ...state.get(), ...changes });

  /** A row that comes again takes its old place with what is new about it. */
  const joinRows = (held: readonly Row[], added: readonly Row[]) => {
    const rows = [...held, ...added];
    const getKey = source?.getKey;
    return getKey
      ? [...new Map(rows.map((row, place) => [getKey(row) || place, row])).values()]
      : rows;
  };

  const takePage = (page: 'first' | 'next', { data, paginator }: PageResult<Row>) => {
    const { rows, round, paginator: asked } = state.get();
    const held = page === 'first' ? [] : (rows ?? []);
    const joined = joinRows(held, data);
    // After an empty page, or the same one again, there is no end to asking, whatever the answer claims.
    const leadsOn =
      joined.length > held.length || (data.length > 0 && paginator.nextPage !== asked.nextPage);
    rowsAreOfOtherFilter = false;
    change({
      rows: joined,
      paginator: { ...paginator, hasNextPage: leadsOn && paginator.hasNextPage },
      loading: undefined,
      round: page === 'first' ? round + 1 : round,
    });
  };

  const takeFailure = (page: 'first' | 'next', error: unknown) => {
    debugLog(`list page failed: ${error}`);
    // Rows that outlive a failed first page can't be continued: nobody knows what follows them now.
    const kept =
      page === 'next'
        ? {}
        : rowsAreOfOtherFilter
          ? nothingLoaded
          : { paginator: { ...state.get().paginator, hasNextPage: false } };
    change({ ...kept, loading: undefined, failed: { page, error } });
  };

  const load = async (page: 'first' | 'next') => {
    if (!source) return;
    latestLoad += 1;
    const thisLoad = latestLoad;
    const { fetch, filter } = source;
    const isFirst = page === 'first';
    change({ loading: page, failed: undefined });
    try {
      const result = await fetch(
        isFirst ? 1 : (state.get().paginator.nextPage ?? 1),
        // Only a list without a filter leaves it out.
        filter as Filter,
        isFirst ? [] : (state.get().rows ?? []),
      );
      if (thisLoad === latestLoad) takePage(page, result);
    } catch (error) {
      if (thisLoad === latestLoad) takeFailure(page, error);
    }
  };

  return {
    getState: state.get,
    subscribe: state.subscribe,

    /** Takes over what the page wants now; loads when that is the first or another filter. */
    follow(next: ListSource<Row, Filter>) {
      const isSame = source && JSON.stringify(source.filter) === JSON.stringify(next.filter);
      source = next;
      if (isSame) return;
      if (next.keepsRows) rowsAreOfOtherFilter = true;
      else change(nothingLoaded);
      load('first');
    },

    /** Loads the first page again. */
    refresh() {
      if (!state.get().loading) load('first');
    },

    /** Loads the next page, if there is one. */
    loadMore() {
      if (!state.get().loading && state.get().rows && state.get().paginator.hasNextPage)
        load('next');
    },

    /** Changes rows in place, as when a message has been read, without asking the server. */
    editRows(edit: (rows: readonly Row[]) => readonly Row[]) {
      const { rows } = state.get();
      if (rows) change({ rows: edit(rows) });
    },
  };
};
