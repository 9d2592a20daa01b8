import { LotteryData } from '../../domain/lottery/LotteryData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import styles from './SelectLottery.module.css';

interface Props {
  /** The lottery that is shown now. */
  readonly lottery: LotteryInfo;
  readonly onSelected: (lottery: LotteryInfo) => void;
}

/** All built-in lotteries to switch to. Fills the area that it is put into. */
export const SelectLottery = ({ lottery, onSelected }: Props) => (
  <div className={styles.panel}>
    <h2 className={styles.title}>------选择游戏------</h2>
    <div className={styles.grid}>
      {LotteryData.listInfos.map((info) => (
        <button
          aria-current={info.id === lottery.id}
          key={info.id}
          onClick={() => onSelected(info)}
          type="button"
        >
          {info.name}
        </button>
      ))}
    </div>
  </div>
);
