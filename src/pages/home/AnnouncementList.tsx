/*
 * Turns a plain loader into a page with a list, for `ActivitieIndex` and `NoticeDetail`.
 */
import type { ReactNode } from 'react';
import { Paginator } from '../../domain/paging/Paginator';
import { PagedList } from '../../ui/list/PagedList';
import { usePagedList } from '../../ui/list/usePagedList';
import { Page } from '../../ui/page/Page';

interface Props<Row> {
  /**
   * Returns all rows at once. A failure must reject, since the fetch passes it on to the list
   * unchanged.
   */
  readonly load: () => Promise<readonly Row[]>;
  readonly renderRow: (row: Row) => ReactNode;
}

/** A page with all announcements of one kind. */
export const AnnouncementList = <Row,>({ load, renderRow }: Props<Row>) => {
  const list = usePagedList({
    fetch: async () => ({ data: await load(), paginator: Paginator.initial }),
  });
  return (
    <Page>
      <PagedList list={list} renderRow={renderRow} />
    </Page>
  );
};
