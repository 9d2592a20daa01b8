import { type OpenPage, pageStack } from '../../navigation/pageStack';
import { eventBus } from '../../store/eventBus';
import { RandomOneBetEvent } from '../../store/events/RandomOneBetEvent';
import type { Betting } from './createBetting';

const bettings = new WeakMap<OpenPage, Betting>();

// The cart asks while it lies over the betting page, whose own effects rest. Of several pages the topmost answers.
eventBus.listen(RandomOneBetEvent, ({ lotteryId }) => {
  pageStack
    .getPages()
    .map((page) => bettings.get(page))
    .filter((betting) => betting?.lottery.id === lotteryId)
    .at(-1)
    ?.addRandomBet();
});

/** Lets the cart ask this page for random bets as long as it is open. */
export const answerRandomBets = (pageKey: number, betting: Betting) => {
  const page = pageStack.getPages().find(({ key }) => key === pageKey);
  if (page) bettings.set(page, betting);
};
