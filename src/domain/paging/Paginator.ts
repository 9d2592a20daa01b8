import { readFlag, readInteger } from '../json/read';
import { record } from '../json/record';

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

/** The paging block of an answer. Lists keep it for their next request. */
export interface Paginator extends ReturnType<typeof Paginator.fromJson> {}
export const Paginator = {
  /** Used before the first page, and for answers without a paging block. */
  initial,

  fromJson: record({
    endRow: readInteger,
    firstPage: readFlag,
    hasNextPage: readFlag,
    hasPrePage: readFlag,
    lastPage: readFlag,
    limit: readInteger,
    /** The next page to request. */
    nextPage: readInteger,
    offset: readInteger,
    page: readInteger,
    prePage: readInteger,
    startRow: readInteger,
    totalCount: readInteger,
    totalPages: readInteger,
  }),
};

export type PageNumber = Paginator['nextPage'];

/** The parameters that request a page. */
export type PageRequest = { currentPage: PageNumber; pageSize: number };
