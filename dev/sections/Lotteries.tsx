/*
 * Shows the home page's lottery list with made-up offers for all known lotteries.
 */
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import { ListLotteryInfos } from '../../src/pages/home/ListLotteryInfos';

/**
 * Every fifth one is open today: indexes 4, 9, 14 and so on.
 */
const offers = LotteryData.listInfos.map(({ id }, index) => ({
  lotteryId: id,
  showIndex: true,
  isOpenToday: index % 5 === 4,
  sort: index,
}));

export const Lotteries = () => (
  <ListLotteryInfos
    lotteries={LotteryData.applyOffers(offers).homeLotteries}
    goMainAppIndex={() => {}}
  />
);
