import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { listenToState, store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { LotteryUtil } from '../lottery/LotteryUtil';

interface Bet {
  readonly buyer: string | undefined;
  readonly lotteryId: number;
  readonly expect: string;
}

/** The bets whose draws have no result yet. */
let openBets: readonly Bet[] = [];
let endFollowing = () => {};

/** A phone that has slept may hear of a later draw only. */
const isDrawn = ({ lotteryId, expect }: Bet): boolean => {
  const previous = store.getState().currentPreviousExpectDataMap[lotteryId]?.previousResultPlan;
  if (!previous?.expect || !previous.listOpenCodeSplit) return false;
  return previous.expect.localeCompare(expect, 'en', { numeric: true }) >= 0;
};

const listOwnBets = () => {
  const member = store.getState().authInfo?.id;
  return openBets.filter(({ buyer }) => buyer === member);
};

/** Whether the present member has bet on a draw since the start that has no result yet. */
export const hasOpenBets = () => listOwnBets().length > 0;

/** Follows the draws on which the present member has a bet, and asks for the balance when one has its result. */
const checkBets = () => {
  const own = listOwnBets();
  const drawn = own.filter(isDrawn);
  const waiting = own.filter((bet) => !drawn.includes(bet));
  openBets = openBets.filter((bet) => !drawn.includes(bet));
  endFollowing();
  endFollowing = LotteryUtil.followDraws([...new Set(waiting.map(({ lotteryId }) => lotteryId))]);
  if (drawn.length > 0) renewBalance();
};

listenToState((state) => state.currentPreviousExpectDataMap, checkBets);
listenToState(({ authInfo }) => authInfo?.id, checkBets);

/** Has the balance renewed once the results of these orders are out, whatever page is open then. */
export const awaitPayouts = (orders: readonly PrepareOrder[], buyer: string | undefined) => {
  const bets = orders.map(({ lotteryInfo, expect }) => ({
    buyer,
    lotteryId: lotteryInfo.id,
    expect,
  }));
  openBets = [...openBets, ...bets];
  checkBets();
};
