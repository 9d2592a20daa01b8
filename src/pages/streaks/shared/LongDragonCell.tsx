import { createStreakOrder } from '../../../domain/bets/createStreakOrder';
import { findBuyRefusal } from '../../../domain/bets/findBetRefusal';
import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import type { LotteryLongDragon } from '../../../domain/lottery/LotteryLongDragon';
import { readSaleState } from '../../../services/betting/readSaleState';
import { Modal } from '../../../ui/dialog/Modal';
import { showToast } from '../../../ui/dialog/showToast';
import { LeftTime } from '../../../ui/lottery/LeftTime';
import { LotteryLogo } from '../../../ui/lottery/LotteryLogo';
import { RetryDraws } from '../../../ui/lottery/RetryDraws';
import { useDraws } from '../../../ui/lottery/useDraws';
import { useHasLostDraws } from '../../../ui/lottery/useHasLostDraws';
import { BuyUnitConfirmDialogInLongDragon } from '../../betting/shared/BuyUnitConfirmDialogInLongDragon';
import { NumberButton } from '../../betting/shared/NumberButton';
import styles from './LongDragonCell.module.css';

const barSizes = {
  width: 124,
  height: 116,
  xMargin: 6,
  topMargin: 0,
  bottomMargin: 0,
  fontSize: 45,
};

interface Props {
  readonly lottery: LotteryInfo;
  readonly streak: LotteryLongDragon;
}

/** A long streak, with a bet on each possible next outcome. */
export const LongDragonCell = ({ lottery, streak }: Props) => {
  const [draws] = useDraws([lottery.id]);
  const hasLostDraws = useHasLostDraws(lottery.id);
  const previousExpect = draws?.previousResultPlan?.expect;
  // The streak may have ended with a draw that the statistics don't contain yet.
  const isDrawing = previousExpect !== undefined && previousExpect !== streak.endExpect;

  const confirm = (order: PrepareOrder) => {
    const refusal = findBuyRefusal(readSaleState(lottery.id, true), order.totalCount);
    if (refusal) {
      showToast(refusal);
      return;
    }
    const { expect = '', shortExpect = '' } = draws?.currentResultPlan ?? {};
    Modal.open(
      <BuyUnitConfirmDialogInLongDragon prepareOrder={{ ...order, expect, shortExpect }} />,
      { label: lottery.name, leaveBy: 'back' },
    );
  };

  return (
    <article aria-label={lottery.name} className={styles.cell}>
      <LotteryLogo logo={lottery.logo} size={130} />
      <div className={styles.facts}>
        <b className={styles.name}>{lottery.name}</b>
        {hasLostDraws ? (
          <RetryDraws className={styles.lost} lotteryId={lottery.id} />
        ) : isDrawing ? (
          <>
            <span className={styles.previous}>{previousExpect}期</span>
            <time className={styles.drawing}>开奖中</time>
          </>
        ) : (
          <LeftTime draws={draws} />
        )}
        <p className={styles.streak}>
          <span>{streak.playModeName}</span>
          <span>{streak.longDragonName}</span>
          <b>{streak.count}期</b>
        </p>
      </div>
      <div className={styles.bars}>
        {streak.rowBars.map((bar) => {
          const order = createStreakOrder(lottery, streak, bar);
          return (
            <NumberButton
              key={bar.text}
              shape="square"
              bar={{ ...bar, ...barSizes }}
              isTicked={false}
              disabled={isDrawing || !order}
              onPress={() => order && confirm(order)}
            />
          );
        })}
      </div>
    </article>
  );
};
