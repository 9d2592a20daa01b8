import { CategoryTabs } from '../../ui/lottery/CategoryTabs';
import { LotteryCellWidget } from './LotteryCellWidget';

/** The game hall's lotteries. */
export const TabLottery = () => (
  <CategoryTabs look="second" emptyText="暂无游戏">
    {(lottery) => <LotteryCellWidget key={lottery.id} lottery={lottery} />}
  </CategoryTabs>
);
