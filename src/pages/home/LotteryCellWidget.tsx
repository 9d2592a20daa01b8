import type { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouterBuy } from '../../navigation/RouterBuy';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { LotteryLogo } from '../../ui/lottery/LotteryLogo';
import { OpenCodeWidget } from '../../ui/lottery/OpenCodeWidget';
import { useDraws } from '../../ui/lottery/useDraws';
import { useLocalTime } from '../../ui/useLocalTime';
import styles from './LotteryCellWidget.module.css';

/** The one part of a cell that is drawn anew each second. */
const CountDown = ({ draws }: { readonly draws: CurrentPreviousExpectData | undefined }) => {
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

/** A lottery with its last numbers and the time left for its present draw. Leads to its betting page. */
export const LotteryCellWidget = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const { id, name, logo } = lottery;
  const [draws] = useDraws([id]);
  const expect = draws?.previousResultPlan?.expect;

  return (
    <button className={styles.cell} onClick={() => RouterBuy.goLottery(lottery)} type="button">
      <LotteryLogo logo={logo} />
      <b className={styles.name}>{name}</b>
      <span className={styles.previous}>{expect ? `第${expect}期` : '数据加载中...'}</span>
      <span className={styles.numbers}>
        <OpenCodeWidget draws={draws} lotteryId={id} />
      </span>
      <CountDown draws={draws} />
    </button>
  );
};
