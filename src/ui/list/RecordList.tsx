import type { ComponentProps } from 'react';
import { RecordRow, type RecordTexts } from '../rows/RecordRow';
import type { ListSource } from './createListLoader';
import { PagedList } from './PagedList';
import { usePagedList } from './usePagedList';

interface Props<Row, Filter>
  extends ListSource<Row, Filter>,
    Pick<ComponentProps<typeof PagedList>, 'look' | 'header'> {
  /** Must follow `fetch`, from which TypeScript infers the type of a row. */
  readonly describe: (row: Row) => RecordTexts;
  /** Makes each row a button. */
  readonly onOpen?: (row: Row) => void;
}

/** A paged list of records. A tap can open them. */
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
