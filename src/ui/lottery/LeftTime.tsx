import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useLocalTime } from '../useLocalTime';
import styles from './LeftTime.module.css';

/** The time until the next event of the current draw. The only part of a row that renders every second. */
export const LeftTime = ({ draws }: { readonly draws: CurrentPreviousExpectData | undefined }) => {
  const { currentExpectString, leftTimeString } = LotteryUtil.buildLeftTimeString(
    draws,
    useLocalTime(),
  );
  return (
    <>
      <span className={styles.current}>{currentExpectString}</span>
      <time className={styles.time} data-over={leftTimeString === '00:00:00'}>
        {leftTimeString}
      </time>
    </>
  );
};
