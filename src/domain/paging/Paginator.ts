import type { Json } from '../json/parseJson';
import { asMap, member, readFlag, readInteger } from '../json/read';

/** The paging block of an answer, kept by a list between its loads. */
export interface Paginator {
  readonly endRow: number | undefined;
  readonly firstPage: boolean | undefined;
  readonly hasNextPage: boolean | undefined;
  readonly hasPrePage: boolean | undefined;
  readonly lastPage: boolean | undefined;
  readonly limit: number | undefined;
  /** The page to ask for next. */
  readonly nextPage: number | undefined;
  readonly offset: number | undefined;
  readonly page: number | undefined;
  readonly prePage: number | undefined;
  readonly startRow: number | undefined;
  readonly totalCount: number | undefined;
  readonly totalPages: number | undefined;
}

const initial: Paginator = {
  endRow: 0,
  firstPage: true,
  hasNextPage: false,
  hasPrePage: false,
  lastPage: true,
  limit: 15,
  nextPage: 1,
  offset: 0,
  page: 1,
  prePage: 1,
  startRow: 0,
  totalCount: 0,
  totalPages: 0,
};

export const Paginator = {
  /** Before the first page, and for an answer without a paging block. */
  initial,

  fromJson(json: Json): Paginator {
    const map = asMap(json);
    return {
      endRow: readInteger(map, 'endRow'),
      firstPage: readFlag(map, 'firstPage'),
      hasNextPage: readFlag(map, 'hasNextPage'),
      hasPrePage: readFlag(map, 'hasPrePage'),
      lastPage: readFlag(map, 'lastPage'),
      limit: readInteger(map, 'limit'),
      nextPage: readInteger(map, 'nextPage'),
      offset: readInteger(map, 'offset'),
      page: readInteger(map, 'page'),
      prePage: readInteger(map, 'prePage'),
      startRow: readInteger(map, 'startRow'),
      totalCount: readInteger(map, 'totalCount'),
      totalPages: readInteger(map, 'totalPages'),
    };
  },
};

export const readPaginator = member(Paginator.fromJson);

export type PageNumber = Paginator['nextPage'];

/** What a list sends to get its next page. */
export type PageRequest = { currentPage: PageNumber; pageSize: number };
