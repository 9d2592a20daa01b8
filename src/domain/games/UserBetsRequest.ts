import type { PageNumber } from '../paging/Paginator';

/** Requests bets of invited users. An empty name means all of them. */
export type UserBetsRequest = {
  currentPage: PageNumber;
  startTime: string;
  endTime: string;
  userName: string;
};
