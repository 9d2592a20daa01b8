import { useEffect } from 'react';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouterBuy } from '../../navigation/RouterBuy';
import { type LeftTime, LotteryUtil } from '../../services/lottery/LotteryUtil';
import { useAppState } from '../../store/useAppState';
import { LotteryLogo } from '../../ui/lottery/LotteryLogo';
import { OpenCodeWidget } from '../../ui/lottery/OpenCodeWidget';
import styles from './LotteryCellWidget.module.css';

/** What a lottery's count-down reads. Each text is followed by itself, so that a second draws just the time anew. */
const useLeftTime = (lotteryId: number, text: keyof LeftTime) =>
  useAppState(
    ({ currentPreviousExpectDataMap, localTime }) =>
      LotteryUtil.buildLeftTimeString(currentPreviousExpectDataMap[lotteryId], localTime)[text],
  );

const TimeLeft = ({ lotteryId }: { readonly lotteryId: number }) => {
  const time = useLeftTime(lotteryId, 'leftTimeString');
  return (
    <time className={styles.time} data-over={time === '00:00:00'}>
      {time}
    </time>
  );
};

/** A lottery with its last numbers and the time left for its present draw. Leads to its betting page. */
export const LotteryCellWidget = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const { id, name, logo } = lottery;
  const draws = useAppState((state) => state.currentPreviousExpectDataMap[id]);
  const expect = draws?.previousResultPlan?.expect;
  const currentExpect = useLeftTime(id, 'currentExpectString');
  useEffect(() => LotteryUtil.followDraws(id), [id]);

  return (
    <button className={styles.cell} onClick={() => RouterBuy.goLottery(lottery)} type="button">
      <LotteryLogo logo={logo} />
      <b className={styles.name}>{name}</b>
      <span className={styles.previous}>{expect ? `第${expect}期` : '数据加载中...'}</span>
      <span className={styles.numbers}>
        <OpenCodeWidget draws={draws} lotteryId={id} />
      </span>
      <span className={styles.current}>{currentExpect}</span>
      <TimeLeft lotteryId={id} />
    </button>
  );
};
