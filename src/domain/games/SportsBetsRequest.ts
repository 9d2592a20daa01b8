import type { PageNumber } from '../paging/Paginator';

/** Requests the user's own sports bets, open ("0") or settled ("1"). Format of times: "yyyy-MM-dd HH:mm:ss". */
export type SportsBetsRequest = {
  currentPage: PageNumber;
  dateStart: string;
  dateEnd: string;
  settle: '0' | '1';
};
