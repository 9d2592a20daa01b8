import type { CurrentPreviousExpectData } from '../../../domain/lottery/CurrentPreviousExpectData';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './LotteryHeader.module.css';

interface Props {
  readonly lotteryId: number;
  readonly draws: CurrentPreviousExpectData | undefined;
}

/** The one part of the header that is drawn anew each second. */
export const CountDown = ({ lotteryId, draws }: Props) => {
  const isRace = findLotteryFamily(lotteryId) === 'PK10';
  const text = LotteryUtil.buildLeftTimeString(draws, useLocalTime(), isRace);
  const [hours, minutes, seconds] = text.leftTimeString.split(':');
  return (
    <div className={styles.current}>
      <p className={styles.title}>{text.currentExpectString}</p>
      <p className={styles.time}>
        <b>{hours}</b>:<b>{minutes}</b>:<b>{seconds}</b>
      </p>
    </div>
  );
};
