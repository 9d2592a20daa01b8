import { selectKnownBalance } from '../../../store/slices/userBalance';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconRefresh } from '../../../ui/icons/common';
import styles from './BettingBar.module.css';

interface Props {
  readonly totalCount: number;
  readonly hasTicks: boolean;
  readonly onPickOrClear: () => void;
  readonly onReloadBalance: () => void;
  readonly onBuy: () => void;
}

/** Under the panel: how many bets are ticked, the balance, and what can be done next. */
export const BettingBar = ({
  totalCount,
  hasTicks,
  onPickOrClear,
  onReloadBalance,
  onBuy,
}: Props) => {
  const amount = useAppState(selectKnownBalance)?.amount ?? '--';
  return (
    <div className={styles.bar}>
      <button type="button" onClick={onPickOrClear}>
        {hasTicks ? '清空' : '机选'}
      </button>
      <button type="button" className={styles.sums} onClick={onReloadBalance}>
        <b>{totalCount}注</b>
        <span>
          余额:{amount}元 <Icon path={iconRefresh} size={36} />
        </span>
      </button>
      <button type="button" className={styles.buy} onClick={onBuy}>
        投注
      </button>
    </div>
  );
};
