import { Virtualizer } from 'virtua';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { lotteries } from '../../services/lottery/lotteries';
import { Tabs } from '../../ui/list/Tabs';
import { NoRecordPage } from '../../ui/page/NoRecordPage';
import { LotteryCellWidget } from './LotteryCellWidget';
import styles from './TabLottery.module.css';

/** As many as a phone shows; drawing them before the list has been measured saves a pass. */
const FIRST_ROWS = 8;

/** The lotteries of a category. Only the rows near the view are there, so only they count down and ask for draws. */
const CategoryList = ({ type }: { readonly type: string }) => {
  const rows = LotteryData.filterByType(lotteries.getAll(), type);
  return (
    <div className={styles.list}>
      {rows.length === 0 && <NoRecordPage text="暂无游戏" />}
      <Virtualizer as="ul" data={rows} item="li" ssrCount={FIRST_ROWS}>
        {(lottery) => <LotteryCellWidget key={lottery.id} lottery={lottery} />}
      </Virtualizer>
    </div>
  );
};

const tabs = LotteryData.categoryTab.map(({ title, type }) => ({
  value: type,
  label: title,
  content: <CategoryList type={type} />,
  isKept: true,
}));

/** The game hall's lotteries, a tab for each category. */
export const TabLottery = () => <Tabs look="second" tabs={tabs} />;
