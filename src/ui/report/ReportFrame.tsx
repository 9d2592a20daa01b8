import type { ComponentProps, ReactNode } from 'react';
import { reloadBalance } from '../../services/account/balance';
import { useAppState } from '../../store/useAppState';
import { Icon } from '../Icon';
import { iconRefresh } from '../icons/common';
import { DateRangePick } from '../pickers/DateRangePick';
import userHead from '../pictures/user_head.svg';
import styles from './ReportFrame.module.css';

/** The user's name and balance. */
const Account = () => {
  const nickName = useAppState((state) => state.authInfo?.nickName) ?? '加载中...';
  const balance = useAppState((state) => state.userBalance)?.printString ?? '--';
  return (
    <div className={styles.account}>
      <img alt="" src={userHead} />
      <p>
        账号：<b>{nickName}</b>
      </p>
      <p>
        余额：<b>{balance}</b>
        <button aria-label="刷新余额" onClick={reloadBalance} type="button">
          <Icon path={iconRefresh} size={60} />
        </button>
      </p>
    </div>
  );
};

interface Props extends ComponentProps<typeof DateRangePick> {
  /** Whether the shown totals belong to other days, because new ones are loading. */
  readonly isLoading: boolean;
  /** Rows of `TableLine`, with a `LineSection` for each group. */
  readonly children: ReactNode;
}

/** The layout of a report: its days, the account, and the totals. */
export const ReportFrame = ({ isLoading, children, ...days }: Props) => (
  <div className={styles.report}>
    <DateRangePick {...days} />
    <Account />
    <div aria-busy={isLoading} className={styles.totals}>
      {children}
    </div>
  </div>
);
