import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { LotteryUtil } from '../../../services/lottery/LotteryUtil';
import { useDraws } from '../../../ui/lottery/useDraws';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './DrawStrip.module.css';

/** One line with the current draw of a lottery and the time left for it. */
export const DrawStrip = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const [draws] = useDraws([lottery.id]);
  const text = LotteryUtil.buildLeftTimeString(draws, useLocalTime());
  return (
    <p className={styles.strip}>
      <span>{lottery.name}</span>
      <span className={styles.draw}>{text.currentExpectString}</span>
      <b>{text.leftTimeString}</b>
    </p>
  );
};
