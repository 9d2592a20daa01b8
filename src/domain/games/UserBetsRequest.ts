import type { PageNumber } from '../paging/Paginator';

/** Asks for bets of invited users; the empty name stands for all of them. */
export type UserBetsRequest = {
  currentPage: PageNumber;
  startTime: string;
  endTime: string;
  userName: string;
};
