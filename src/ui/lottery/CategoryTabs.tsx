import type { ReactElement } from 'react';
import { LotteryData } from '../../domain/lottery/LotteryData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { lotteries } from '../../services/lottery/lotteries';
import { RowList } from '../list/RowList';
import { Tabs } from '../list/Tabs';
import { NoRecordPage } from '../page/NoRecordPage';

interface Props {
  readonly look?: 'second';
  /** Shown in an empty category. */
  readonly emptyText?: string;
  readonly children: (lottery: LotteryInfo) => ReactElement;
}

/** The lotteries that the platform offers, with a tab for each category. */
export const CategoryTabs = ({ look, emptyText, children }: Props) => (
  <Tabs
    {...(look && { look })}
    tabs={LotteryData.categoryTab.map(({ title, type }) => ({
      value: type,
      label: title,
      isKept: true,
      content: (
        <RowList
          rows={LotteryData.filterByType(lotteries.getAll(), type)}
          placeholder={emptyText && <NoRecordPage text={emptyText} />}
        >
          {children}
        </RowList>
      ),
    }))}
  />
);
