import { type ReactElement, type ReactNode, useState } from 'react';
import { Virtualizer } from 'virtua';
import { countRowsInView } from './countRowsInView';
import { PullToRefresh } from './PullToRefresh';
import styles from './RowList.module.css';

/** The least height in rem of a row, and of the title and tabs above the list. */
const ROW = 2.3;
const BARS = 2.6;

/** Renders as many rows as the screen can show before the list has been measured, which saves a render. */
const countFirstRows = () => countRowsInView(ROW, BARS);

interface Props<Row> {
  readonly rows: readonly Row[];
  /** Scrolls with the rows and stays mounted. */
  readonly header?: ReactElement;
  /** Shown without rows. */
  readonly placeholder?: ReactNode;
  /** Called when the list is pulled down. */
  readonly onRefresh?: () => void;
  readonly isRefreshing?: boolean;
  readonly children: (row: Row) => ReactElement;
}

/**
 * A list whose rows are all known. In a long one, only rows near the view are mounted, count down and request their
 * draws.
 */
export const RowList = <Row,>({
  rows,
  header,
  placeholder,
  onRefresh,
  isRefreshing = false,
  children,
}: Props<Row>) => {
  // A short list needn't be measured, which would take a second render before its first paint. Once long, a list stays
  // virtual, because the change remounts its rows.
  const [isVirtual, setIsVirtual] = useState(false);
  if (!isVirtual && (header || rows.length > countFirstRows())) setIsVirtual(true);
  const items = [...(header ? [header] : []), ...rows.map((row) => ({ row }))];
  const list = isVirtual ? (
    <Virtualizer
      as="ul"
      data={items}
      item="li"
      keepMounted={header ? [0] : []}
      ssrCount={countFirstRows()}
    >
      {(item) => ('row' in item ? children(item.row) : item)}
    </Virtualizer>
  ) : (
    <ul>
      {rows.map(children).map((row) => (
        <li key={row.key}>{row}</li>
      ))}
    </ul>
  );
  const content = items.length > 0 ? list : placeholder;
  return (
    <div className={styles.list}>
      {onRefresh ? (
        <PullToRefresh isRefreshing={isRefreshing} onRefresh={onRefresh}>
          {content}
        </PullToRefresh>
      ) : (
        content
      )}
    </div>
  );
};
