import { debugLog } from '../../device/debugLog';
import type { PageResult } from '../../domain/paging/PageResult';
import { Paginator } from '../../domain/paging/Paginator';
import { createObservable } from '../../store/observable';

export interface ListSource<Row, Filter> {
  /** Asks for one page; `rows` are those that it will follow, none for page 1. */
  readonly fetch: (page: number, filter: Filter, rows: readonly Row[]) => Promise<PageResult<Row>>;
  /** What the list is narrowed to: plain values. Another value loads the list anew. */
  readonly filter: Filter;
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
export const createListLoader = <Row, Filter>() => {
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

  const takeFirstPage = ({ data, paginator }: PageResult<Row>) => {
    rowsAreOfOtherFilter = false;
    change({ rows: data, paginator, loading: undefined, round: state.get().round + 1 });
  };

  const takeNextPage = ({ data, paginator }: PageResult<Row>) =>
    change({ rows: [...(state.get().rows ?? []), ...data], paginator, loading: undefined });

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
        filter,
        isFirst ? [] : (state.get().rows ?? []),
      );
      if (thisLoad === latestLoad) (isFirst ? takeFirstPage : takeNextPage)(result);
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
