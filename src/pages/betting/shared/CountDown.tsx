import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { useAppState } from '../../../store/useAppState';
import styles from './LotteryHeader.module.css';

/** The one part of the header that is drawn anew each second. */
export const CountDown = ({ lotteryId }: { readonly lotteryId: number }) => {
  const draws = useAppState((state) => state.currentPreviousExpectDataMap[lotteryId]);
  const localTime = useAppState((state) => state.localTime);
  const isRace = findLotteryFamily(lotteryId) === 'PK10';
  const text = LotteryUtil.buildLeftTimeString(draws, localTime, isRace);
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
