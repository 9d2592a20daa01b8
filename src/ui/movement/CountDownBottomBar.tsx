import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouterBuy } from '../../navigation/RouterBuy';
import { useAppState } from '../../store/useAppState';
import styles from './CountDownBottomBar.module.css';

interface CountDown {
  /** Which draw it is about, and what comes next for it. */
  readonly currentExpectString: string;
  readonly leftTimeString: string;
}

interface Props {
  readonly lotteryInfo: LotteryInfo;
  readonly onRefresh: () => void;
  /** Asked every second while the bar is on screen. */
  readonly readCountDown: (localTime: number) => CountDown;
}

/** The bar at the foot of a lottery's draws: the time left for the present one, and the way to its betting page. */
export const CountDownBottomBar = ({ lotteryInfo, onRefresh, readCountDown }: Props) => {
  const { currentExpectString, leftTimeString } = readCountDown(
    useAppState((state) => state.localTime),
  );
  return (
    <div className={styles.bar}>
      <button onClick={onRefresh} type="button">
        刷新
      </button>
      <span className={styles.draw}>{currentExpectString}:</span>
      <b>{leftTimeString}</b>
      <button
        className={styles.buy}
        onClick={() => RouterBuy.goLotteryAdvance(lotteryInfo, true)}
        type="button"
      >
        购彩
      </button>
    </div>
  );
};
