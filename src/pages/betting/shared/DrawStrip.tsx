import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { RetryDraws } from '../../../ui/lottery/RetryDraws';
import { useDraws } from '../../../ui/lottery/useDraws';
import { useHasLostDraws } from '../../../ui/lottery/useHasLostDraws';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './DrawStrip.module.css';

/** Shows a lottery's current draw and the time left, in one line. */
export const DrawStrip = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const [draws] = useDraws([lottery.id]);
  const text = LotteryUtil.buildLeftTimeString(draws, useLocalTime());
  const hasLostDraws = useHasLostDraws(lottery.id);
  return (
    <p className={styles.strip}>
      <span>{lottery.name}</span>
      {hasLostDraws ? (
        <RetryDraws lotteryId={lottery.id} />
      ) : (
        <>
          <span className={styles.draw}>{text.currentExpectString}</span>
          <b>{text.leftTimeString}</b>
        </>
      )}
    </p>
  );
};
