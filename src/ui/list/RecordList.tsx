import type { ComponentProps } from 'react';
import { RecordRow, type RecordTexts } from '../rows/RecordRow';
import type { ListSource } from './ListLoader';
import { PagedList } from './PagedList';
import { usePagedList } from './usePagedList';

interface Props<Row, Filter>
  extends ListSource<Row, Filter>,
    Pick<ComponentProps<typeof PagedList>, 'look' | 'header'> {
  /** Stands behind `fetch`, from which the compiler learns what a row is. */
  readonly describe: (row: Row) => RecordTexts;
  /** Makes each row a button. */
  readonly onOpen?: (row: Row) => void;
}

/** A paged list of records that are only shown, or open when they are tapped. */
export const RecordList = <Row, Filter = undefined>({
  describe,
  onOpen,
  look = 'quiet',
  header,
  ...source
}: Props<Row, Filter>) => (
  <PagedList
    header={header}
    list={usePagedList(source)}
    look={look}
    renderRow={(row) => (
      <RecordRow {...describe(row)} {...(onOpen && { onOpen: () => onOpen(row) })} />
    )}
  />
);
