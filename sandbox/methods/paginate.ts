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
  const totalPages = Math.ceil(rows.length / limit);
  const offset = (page - 1) * limit;
  const shown = rows.slice(offset, offset + limit);
  return {
    paginator: {
      page,
      limit,
      offset,
      totalPages,
      totalCount: rows.length,
      startRow: offset + 1,
      endRow: offset + shown.length,
      firstPage: page === 1,
      lastPage: page >= totalPages,
      hasPrePage: page > 1,
      hasNextPage: page < totalPages,
      prePage: Math.max(1, page - 1),
      nextPage: Math.min(page + 1, Math.max(1, totalPages)),
    },
    [key]: shown.map(describe),
  };
};
