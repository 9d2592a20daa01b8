import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouterBuy } from '../../navigation/RouterBuy';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useLocalTime } from '../useLocalTime';
import styles from './CountDownBottomBar.module.css';
import { RetryDraws } from './RetryDraws';
import { useDraws } from './useDraws';
import { useHasLostDraws } from './useHasLostDraws';

interface Props {
  readonly lotteryInfo: LotteryInfo;
  readonly onRefresh: () => void;
}

/** The bar below a lottery's draws, with the time left in the current draw and a link to the betting page. */
export const CountDownBottomBar = ({ lotteryInfo, onRefresh }: Props) => {
  const [draws] = useDraws([lotteryInfo.id]);
  const { currentExpectString, leftTimeString } = LotteryUtil.buildLeftTimeString(
    draws,
    useLocalTime(),
    true,
  );
  const hasLostDraws = useHasLostDraws(lotteryInfo.id);
  return (
    <div className={styles.bar}>
      <button onClick={onRefresh} type="button">
        刷新
      </button>
      {hasLostDraws ? (
        <RetryDraws className={styles.lost} lotteryId={lotteryInfo.id} />
      ) : (
        <>
          <span className={styles.draw}>{currentExpectString}:</span>
          <b>{leftTimeString}</b>
        </>
      )}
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
