import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import { findLotteryFamily } from '../../domain/lottery/LotteryFamily';
import { useStillness } from '../movement/useStillness';
import styles from './OpenCode.module.css';
import { OpenCodeBalls } from './OpenCodeBalls';
import { OpenCodeK3Roll } from './OpenCodeK3Roll';
import { useHasLostDraws } from './useHasLostDraws';

interface Props {
  readonly lotteryId: number;
  readonly draws: CurrentPreviousExpectData | undefined;
  /** Pixels of the 1080-wide drawing. */
  readonly size?: number;
}

/** The numbers of the previous draw, or a placeholder until they are known. */
export const OpenCodeWidget = ({ lotteryId, draws, size = 63 }: Props) => {
  const isStill = useStillness();
  const hasLostDraws = useHasLostDraws(lotteryId);
  const previous = draws?.previousResultPlan;
  if (previous?.listOpenCodeSplit)
    return <OpenCodeBalls lotteryId={lotteryId} balls={previous.listOpenCodeSplit} size={size} />;
  if (!previous && hasLostDraws) return '--';
  // Dice that don't roll would look like a result.
  if (findLotteryFamily(lotteryId) === 'K3' && !isStill) return <OpenCodeK3Roll />;
  return <span className={styles.waiting}>{previous ? '开奖中...' : '加载中...'}</span>;
};
