import { type ReactNode, useEffect, useRef } from 'react';
import { Virtualizer } from 'virtua';
import { errorMessage } from '../../server/OapError';
import { ErrorPage } from '../page/ErrorPage';
import { Failure } from '../page/Failure';
import { LoadingPage } from '../page/LoadingPage';
import { NoRecordPage } from '../page/NoRecordPage';
import { LoadingRing } from './LoadingRing';
import styles from './PagedList.module.css';
import { PullToRefresh } from './PullToRefresh';
import type { PagedListData } from './usePagedList';

interface Props<Row> {
  /** The result of `usePagedList`. */
  readonly list: PagedListData<Row>;
  readonly renderRow: (row: Row, index: number) => ReactNode;
  /** `quiet` keeps the rows during a refresh, `loud` replaces them by a loading view. */
  readonly look?: 'quiet' | 'loud';
  /** A search box, dates or column heads above the scrolling rows. */
  readonly header?: ReactNode;
  /** Replaces the text for an empty list. With an empty text, an empty list can still be pulled down. */
  readonly emptyText?: string;
}

const emptyTexts = { quiet: '没有找到相关的记录', loud: '没有查到相关记录' };

interface RowProps<Row> {
  readonly row: Row;
  readonly index: number;
  readonly render: (row: Row, index: number) => ReactNode;
}

/** A separate component, so that scrolling renders only new rows. */
const ListRow = <Row,>({ row, index, render }: RowProps<Row>) => render(row, index);

/** Loads the next page when it scrolls into view below the last row. */
const NextPage = ({
  rows,
  failed,
  loadMore,
}: Pick<PagedListData<unknown>, 'rows' | 'failed' | 'loadMore'>) => {
  const end = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: if new rows leave the end in view, only a new observer reports it.
  useEffect(() => {
    if (!end.current) return;
    const observer = new IntersectionObserver((entries) => {
      if (entries.at(-1)?.isIntersecting) loadMore();
    });
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [rows, loadMore]);

  return (
    <div className={styles.next} ref={end}>
      {failed ? (
        <Failure error={failed.error} isLine onRetry={loadMore} />
      ) : (
        <>
          <LoadingRing />
          正在加载中...
        </>
      )}
    </div>
  );
};

/** A paged list with its loading view, its failures and its text for no rows. */
export const PagedList = <Row,>({
  list,
  renderRow,
  look = 'quiet',
  header,
  emptyText = emptyTexts[look],
}: Props<Row>) => {
  const { rows, loading, failed, paginator, refresh, loadMore } = list;
  const isFirstLoading = loading === 'first';

  const renderPlaceholder = () => {
    if (failed && !rows) {
      const text = look === 'loud' ? '加载失败，请重试' : errorMessage(failed.error);
      return <ErrorPage buttonText="刷新" callBack={refresh} text={text} />;
    }
    if (!rows || (isFirstLoading && look === 'loud')) return <LoadingPage />;
    const isEmpty = rows.length === 0 && !paginator.hasNextPage;
    return isEmpty && emptyText && <NoRecordPage text={emptyText} />;
  };
  const placeholder = renderPlaceholder();

  return (
    <div aria-busy={isFirstLoading} className={styles.list}>
      {header}
      {rows && failed?.page === 'first' && (
        <Failure error={failed.error} isLine onRetry={refresh} />
      )}
      {placeholder ? (
        <div className={styles.placeholder}>{placeholder}</div>
      ) : (
        <PullToRefresh isRefreshing={isFirstLoading} onRefresh={refresh} round={list.round}>
          <Virtualizer as="ul" data={rows ?? []} item="li">
            {(row, index) => (
              <ListRow
                index={index}
                key={list.getKey?.(row) || undefined}
                render={renderRow}
                row={row}
              />
            )}
          </Virtualizer>
          {paginator.hasNextPage && <NextPage failed={failed} loadMore={loadMore} rows={rows} />}
        </PullToRefresh>
      )}
    </div>
  );
};
