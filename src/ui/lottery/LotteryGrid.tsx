import { LotteryData } from '../../domain/lottery/LotteryData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import styles from './LotteryGrid.module.css';

interface Props {
  readonly chosenIds: readonly number[];
  readonly onSelected: (lottery: LotteryInfo) => void;
}

/** All built-in lotteries by their names. Scrolls within the area that it fills. */
export const LotteryGrid = ({ chosenIds, onSelected }: Props) => (
  <div className={styles.grid}>
    {LotteryData.listInfos.map((info) => (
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
