import type { ReactNode } from 'react';
import { type ItemCell, ListRowCell } from '../rows/ListRowCell';
import { PagedList } from './PagedList';
import type { PagedListData } from './usePagedList';

export interface Column<Row> extends Pick<ItemCell, 'share' | 'isFigure'> {
  readonly head: string;
  readonly read: (row: Row) => string | number;
}

interface Props<Row> {
  /** The result of `usePagedList`. */
  readonly list: PagedListData<Row>;
  readonly columns: readonly Column<Row>[];
  /** Shown above the column heads. */
  readonly header?: ReactNode;
  /** Returns what a tap on the row does. Rows without it have a quieter colour. */
  readonly getOpener?: (row: Row) => (() => void) | undefined;
}

/** A paged list in columns. */
export const ColumnList = <Row,>({ list, columns, header, getOpener }: Props<Row>) => (
  <PagedList
    header={
      <>
        {header}
        <ListRowCell
          cells={columns.map(({ head, ...cell }) => ({ ...cell, text: head }))}
          look="head"
        />
      </>
    }
    list={list}
    renderRow={(row) => (
      <ListRowCell
        cells={columns.map(({ read, ...cell }) => ({ ...cell, text: read(row) }))}
        look={getOpener && 'quiet'}
        onOpen={getOpener?.(row)}
      />
    )}
  />
);
