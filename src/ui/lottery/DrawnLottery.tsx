import type { ReactNode } from 'react';
import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import styles from './DrawnLottery.module.css';
import { LotteryLogo } from './LotteryLogo';
import { OpenCodeWidget } from './OpenCodeWidget';
import { RetryDraws } from './RetryDraws';
import { useHasLostDraws } from './useHasLostDraws';

interface Props {
  readonly lottery: LotteryInfo;
  readonly draws: CurrentPreviousExpectData | undefined;
  readonly onPress: () => void;
  /** The line below the numbers: one element, or two of which the second is aligned to the end. */
  readonly children: ReactNode;
}

/** A lottery in a list, with the numbers of its last draw. */
export const DrawnLottery = ({ lottery, draws, onPress, children }: Props) => {
  const expect = draws?.previousResultPlan?.expect;
  const hasLostDraws = useHasLostDraws(lottery.id);
  return (
    <div className={styles.row}>
      <button className={styles.cell} data-lost={hasLostDraws} onClick={onPress} type="button">
        <LotteryLogo logo={lottery.logo} />
        <b className={styles.name}>{lottery.name}</b>
        <span className={styles.previous}>
          {expect ? `第${expect}期` : !hasLostDraws && '数据加载中...'}
        </span>
        <span className={styles.numbers}>
          <OpenCodeWidget draws={draws} lotteryId={lottery.id} />
        </span>
        {children}
      </button>
      {hasLostDraws && <RetryDraws className={styles.retry} lotteryId={lottery.id} />}
    </div>
  );
};
