/*
 * Shows one row of the draw hall, fed by `useDraws` for a single lottery. The row has two targets,
 * and both pass the same lottery on: a press on the draw opens `RecordDetail`, the button beside
 * it opens `TrendIndex`.
 */
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouteHelper } from '../../navigation/RouteHelper';
import { Icon } from '../../ui/Icon';
import { iconChart } from '../../ui/icons/common';
import { DrawnLottery } from '../../ui/lottery/DrawnLottery';
import { useDraws } from '../../ui/lottery/useDraws';
import styles from './DrawCell.module.css';

/** The last draw of a lottery. Opens its history or its chart. */
export const DrawCell = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  // The hook takes a list of ids, so one lottery goes in as a list of one. `draws` can be
  // undefined, which leaves the time blank.
  const [draws] = useDraws([lottery.id]);
  return (
    <div className={styles.row}>
      <DrawnLottery
        draws={draws}
        lottery={lottery}
        onPress={() => RouteHelper.pushWidget('RecordDetail', { lottery })}
      >
        <time className={styles.time}>{draws?.previousResultPlan?.realOpentime}</time>
      </DrawnLottery>
      <button
        type="button"
        aria-label={`${lottery.name}走势图`}
        className={styles.trend}
        onClick={() => RouteHelper.pushWidget('TrendIndex', { lottery })}
      >
        <Icon path={iconChart} />
      </button>
    </div>
  );
};
