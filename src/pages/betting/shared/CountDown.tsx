import type { CurrentPreviousExpectData } from '../../../domain/lottery/CurrentPreviousExpectData';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { RetryDraws } from '../../../ui/lottery/RetryDraws';
import { useHasLostDraws } from '../../../ui/lottery/useHasLostDraws';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './LotteryHeader.module.css';

interface Props {
  readonly lotteryId: number;
  readonly draws: CurrentPreviousExpectData | undefined;
}

/** The only part of the header that renders every second. */
export const CountDown = ({ lotteryId, draws }: Props) => {
  const isRace = findLotteryFamily(lotteryId) === 'PK10';
  const text = LotteryUtil.buildLeftTimeString(draws, useLocalTime(), isRace);
  const hasLostDraws = useHasLostDraws(lotteryId);
  const [hours, minutes, seconds] = text.leftTimeString.split(':');
  if (hasLostDraws) return <RetryDraws className={styles.lost} lotteryId={lotteryId} />;
  return (
    <div className={styles.current}>
      <p className={styles.title}>{text.currentExpectString}</p>
      <p className={styles.time}>
        <b>{hours}</b>:<b>{minutes}</b>:<b>{seconds}</b>
      </p>
    </div>
  );
};
