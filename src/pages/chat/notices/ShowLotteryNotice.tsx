import { useState } from 'react';
import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { Tabs } from '../../../ui/list/Tabs';
import { LotteryHeader } from '../../betting/shared/LotteryHeader';
import styles from './Notices.module.css';

/** Shows one of the chosen lotteries at a time. Its latest results can be opened below. */
export const ShowLotteryNotice = ({
  listLotteries,
}: {
  readonly listLotteries: readonly LotteryInfo[];
}) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <div className={styles.lotteries}>
      <Tabs
        canSwipe={false}
        look="second"
        onSelect={() => setIsOpen(false)}
        tabs={listLotteries.map((lottery) => ({
          value: String(lottery.id),
          label: lottery.name,
          content: <LotteryHeader isOpen={isOpen} lottery={lottery} onOpen={setIsOpen} />,
        }))}
      />
    </div>
  );
};
