import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createListLoader, type ListSource, type ListState } from './createListLoader';

export interface PagedListData<Row> extends ListState<Row> {
  readonly getKey: ListSource<Row>['getKey'];
  /** Reloads the first page. Does nothing during a load. */
  readonly refresh: () => void;
  readonly loadMore: () => void;
  /** Changes rows on the device only. */
  readonly editRows: (edit: (rows: readonly Row[]) => readonly Row[]) => void;
}

/** Loads the rows of a `PagedList` when the page opens and whenever the filter changes. */
export const usePagedList = <Row, Filter = undefined>(
  source: ListSource<Row, Filter>,
): PagedListData<Row> => {
  const [loader] = useState(() => createListLoader<Row, Filter>());
  useLayoutEffect(() => loader.follow(source));
  const state = useSyncExternalStore(loader.subscribe, loader.getState);
  const { refresh, loadMore, editRows } = loader;
  return { ...state, getKey: source.getKey, refresh, loadMore, editRows };
};
