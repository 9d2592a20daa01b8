import type { Json } from '../json/parseJson';
import { asListOf, asMap, member, required } from '../json/read';
import { Paginator, readPaginator } from './Paginator';

/** One page of rows with the paging block that came with it. */
export interface PageResult<Row> {
  readonly data: readonly Row[];
  readonly paginator: Paginator;
}

export const PageResult = {
  /** The reader of a page by the reader of its rows. One unreadable row fails the whole page. */
  of:
    <Row>(readRow: (json: Json) => Row, rowsKey: 'data' | 'listData' = 'data') =>
    (json: Json): PageResult<Row> => {
      const map = asMap(json);
      return {
        paginator: readPaginator(map, 'paginator') ?? Paginator.initial,
        data: required(member(asListOf(readRow)), map, rowsKey),
      };
    },
};
