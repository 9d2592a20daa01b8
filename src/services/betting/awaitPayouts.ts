import { tabTexts } from '../../device/tabTexts';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { eventBus } from '../../store/eventBus';
import { BetsDrawnEvent } from '../../store/events/BetsDrawnEvent';
import { listenToState, store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { LotteryUtil } from '../lottery/LotteryUtil';

interface Bet {
  readonly buyer: string;
  readonly lotteryId: number;
  readonly expect: string;
}

const textKey = 'openBets';

const readBets = (): readonly Bet[] =>
  (tabTexts.find(textKey) ?? '')
    .split(';')
    .filter(Boolean)
    .map((text) => {
      const [buyer = '', lotteryId, expect = ''] = text.split(',');
      return { buyer, lotteryId: Number(lotteryId), expect };
    });

/** The bets whose draws have no result yet. They survive a reload. */
let openBets = readBets();
let endFollowing = () => {};

const setOpenBets = (bets: readonly Bet[]) => {
  openBets = bets;
  const texts = bets.map(({ buyer, lotteryId, expect }) => [buyer, lotteryId, expect].join());
  tabTexts.keep(textKey, texts.join(';'));
};

/** Compares with the latest result: a phone that was asleep misses the result of the bet's own draw. */
const isDrawn = ({ lotteryId, expect }: Bet): boolean => {
  const previous = store.getState().currentPreviousExpectDataMap[lotteryId]?.previousResultPlan;
  if (!previous?.expect || !previous.listOpenCodeSplit) return false;
  return previous.expect.localeCompare(expect, 'en', { numeric: true }) >= 0;
};

/** Follows the draws of the member's open bets. Renews the balance and reports it after each result. */
const checkBets = () => {
  const member = store.getState().authInfo?.id;
  const own = openBets.filter(({ buyer }) => buyer === member);
  const drawn = own.filter(isDrawn);
  const waiting = own.filter((bet) => !drawn.includes(bet));
  if (drawn.length > 0) setOpenBets(openBets.filter((bet) => !drawn.includes(bet)));
  endFollowing();
  endFollowing = LotteryUtil.followDraws([...new Set(waiting.map(({ lotteryId }) => lotteryId))]);
  if (drawn.length === 0) return;
  renewBalance();
  eventBus.post(new BetsDrawnEvent());
};

listenToState((state) => state.currentPreviousExpectDataMap, checkBets);
listenToState(({ authInfo }) => authInfo?.id, checkBets);
checkBets();

/** Renews the balance when the draws of these orders have results, on any page. */
export const awaitPayouts = (orders: readonly PrepareOrder[], buyer = '') => {
  const bets = orders.map(({ lotteryInfo, expect }) => ({
    buyer,
    lotteryId: lotteryInfo.id,
    expect,
  }));
  setOpenBets([...openBets, ...bets]);
  checkBets();
};
