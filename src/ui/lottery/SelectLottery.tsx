import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { LotteryGrid } from './LotteryGrid';
import styles from './SelectLottery.module.css';

interface Props {
  /** The lottery that is shown now. */
  readonly lottery: LotteryInfo;
  readonly onSelected: (lottery: LotteryInfo) => void;
}

/** All lotteries that the platform offers, to switch to. Fills the area that it is put into. */
export const SelectLottery = ({ lottery, onSelected }: Props) => (
  <div className={styles.panel}>
    <h2 className={styles.title}>------选择游戏------</h2>
    <LotteryGrid chosenIds={[lottery.id]} onSelected={onSelected} />
  </div>
);
