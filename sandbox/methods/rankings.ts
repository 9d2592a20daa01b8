/*
 * Answers with rankings of invented winners and with the current streaks. The formatted day seeds
 * the random numbers, so nothing has to be stored: yesterday's ranking is built from the same
 * names and sums that the index ranking showed on that day.
 */
import { createRandom } from '../lottery/random';
import { listStreaks } from '../lottery/streaks';
import { formatDay } from '../state/dates';
import { money } from '../state/money';
import { type Methods, open, readCount } from './method';

const names = ['清风', '云舒', '小满', '南栀', '知秋', '明月', '安之', '若水', '星河', '听雨'];

/** Invented winners, the same all day. */
const listWinners = (day: string) => {
  const random = createRandom(day);
  // Each name takes two random numbers, first for the sum and then for the place, so another order
  // or an extra call changes the results. A random number of 0.5 gives 550,000 * 10 = 5,500,000.
  // The index keeps a picture with its name after sorting.
  return names.map((name, index) => ({
    name,
    index,
    winning: money(Math.floor(random() * 900_000 + 100_000) * 10),
    place: Math.floor(random() * 1000),
  }));
};

export const rankingMethods: Methods = {
  'get.index.ranking': open([], ({ state }) => {
    const { lotteries } = state.draws;
    // The remainder keeps place within the list: 45 with 20 lotteries picks index 5.
    return {
      rankingType: { showName: '中奖榜' },
      listResult: listWinners(formatDay(state.clock.now())).map(({ name, winning, place }) => ({
        hidedNickName: `${name[0]}**`,
        winningMoney: winning,
        lotteryName: lotteries[place % lotteries.length]?.name,
      })),
    };
  }),

  'get.yesterday.win.ranking': open([], ({ state }) =>
    listWinners(formatDay(state.clock.now() - 86_400_000))
      .sort((one, other) => other.winning.cent - one.winning.cent)
      .map(({ name, index, winning }) => ({
        avatar: `user/${index + 1}.png`,
        nickName: `${name[0]}**`,
        winningMoney: { ...winning, string: winning.amount },
      })),
  ),

  'get.lottery.longDragon.list': open(['minCount'], ({ params, state }) => ({
    success: true,
    list: listStreaks(state, readCount(params.minCount)),
  })),
};
