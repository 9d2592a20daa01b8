import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { lotteries } from '../../services/lottery/lotteries';
import styles from './LotteryGrid.module.css';

interface Props {
  readonly chosenIds: readonly number[];
  readonly onSelected: (lottery: LotteryInfo) => void;
}

/** The names of all lotteries that the platform offers, in a scrolling area. */
export const LotteryGrid = ({ chosenIds, onSelected }: Props) => (
  <div className={styles.grid}>
    {lotteries.getAll().map((info) => (
      <button
        aria-pressed={chosenIds.includes(info.id)}
        key={info.id}
        onClick={() => onSelected(info)}
        type="button"
      >
        {info.name}
      </button>
    ))}
  </div>
);
