import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { Icon } from '../Icon';
import { iconRefresh } from '../icons/common';
import styles from './RetryDraws.module.css';

interface Props {
  readonly lotteryId: number;
  readonly className?: string | undefined;
}

/** Replaces the count-down of a draw that couldn't be loaded. Tapping it tries again. */
export const RetryDraws = ({ lotteryId, className = '' }: Props) => (
  <button
    type="button"
    className={`${styles.retry} ${className}`}
    onClick={() => LotteryUtil.retryDraws(lotteryId)}
  >
    <Icon path={iconRefresh} size={54} />
    加载失败，点击重试
  </button>
);
