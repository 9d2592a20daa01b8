import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { LotteryGrid } from './LotteryGrid';
import styles from './SelectLottery.module.css';

interface Props {
  /** The selected lottery. */
  readonly lottery: LotteryInfo;
  readonly onSelected: (lottery: LotteryInfo) => void;
}

/** Selects one of the lotteries that the platform offers. Fills its container. */
export const SelectLottery = ({ lottery, onSelected }: Props) => (
  <div className={styles.panel}>
    <h2 className={styles.title}>------选择游戏------</h2>
    <LotteryGrid chosenIds={[lottery.id]} onSelected={onSelected} />
  </div>
);
