import { useContext } from 'react';
import { findLotteryFamily } from '../../domain/lottery/LotteryFamily';
import { PageContext } from '../../navigation/PageContext';
import { pageStack } from '../../navigation/pageStack';
import { RandomOneBetEvent } from '../../store/events/RandomOneBetEvent';
import { useEvent } from '../../store/useEvent';
import type { Betting } from './createBetting';

/** Returns the key of the topmost betting page of a lottery. */
const findTopmostKey = (lotteryId: number) =>
  pageStack
    .getPages()
    .filter(
      ({ name, args }) =>
        name === findLotteryFamily(lotteryId) && 'lottery' in args && args.lottery.id === lotteryId,
    )
    .at(-1)?.key;

/** Adds a random bet when the cart above this page requests one. */
export const useRandomBets = ({ lottery, addRandomBet }: Betting) => {
  const key = useContext(PageContext);
  useEvent(RandomOneBetEvent, ({ lotteryId }) => {
    if (lotteryId === lottery.id && findTopmostKey(lotteryId) === key) addRandomBet();
  });
};
