/*
 * Cuts one page out of rows that are already complete in memory and adds the numbers a client
 * needs to ask for the next page.
 */
import { readCount } from './method';

interface PageParams {
  readonly currentPage: string;
  readonly pageSize?: string;
}

/** Returns one page of rows with its paging block. */
export const paginate = <T>(
  rows: readonly T[],
  { currentPage, pageSize = '15' }: PageParams,
  describe: (row: T) => unknown,
  key = 'data',
) => {
  const page = readCount(currentPage);
  const limit = readCount(pageSize);
  // Pages count from 1: page 2 with a limit of 15 takes the indexes 15 to 29.
  const shown = rows.slice((page - 1) * limit, page * limit);
  const hasNextPage = page * limit < rows.length;
  return {
    paginator: {
      limit,
      totalCount: rows.length,
      hasNextPage,
      nextPage: hasNextPage ? page + 1 : page,
    },
    [key]: shown.map(describe),
  };
};
