import { readFlag, readInteger } from '../json/read';
import { record } from '../json/record';

const initial: Paginator = { hasNextPage: false, limit: 15, nextPage: 1, totalCount: 0 };

/** The paging block of an answer. Lists keep it for their next request. */
export interface Paginator extends ReturnType<typeof Paginator.fromJson> {}
export const Paginator = {
  /** Used before the first page, and for answers without a paging block. */
  initial,

  fromJson: record({
    hasNextPage: readFlag,
    limit: readInteger,
    /** The next page to request. */
    nextPage: readInteger,
    totalCount: readInteger,
  }),
};

export type PageNumber = Paginator['nextPage'];

/** The parameters that request a page. */
export type PageRequest = { currentPage: PageNumber; pageSize: number };
