import type { Json } from '../json/parseJson';
import { asMap, member, orElse, readListOf, required } from '../json/read';
import { Paginator } from './Paginator';

const readPaginator = orElse(member(Paginator.fromJson), Paginator.initial);

/** One page of rows, with its paging block. */
export interface PageResult<Row> {
  readonly data: readonly Row[];
  readonly paginator: Paginator;
}

export const PageResult = {
  /** Reads a page with a reader for its rows. One unreadable row fails the whole page. */
  of:
    <Row>(readRow: (json: Json) => Row, rowsKey: 'data' | 'listData' = 'data') =>
    (json: Json): PageResult<Row> => {
      const map = asMap(json);
      return {
        paginator: readPaginator(map, 'paginator'),
        data: required(readListOf(readRow), map, rowsKey),
      };
    },
};
