import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { Icon } from '../../../ui/Icon';
import { iconDown, iconUp } from '../../../ui/icons/common';
import { OpenCodeWidget } from '../../../ui/lottery/OpenCodeWidget';
import { useDraws } from '../../../ui/lottery/useDraws';
import { useLayer } from '../../../ui/page/useLayer';
import { CountDown } from './CountDown';
import { LatelyLotteryResult } from './LatelyLotteryResult';
import styles from './LotteryHeader.module.css';

interface Props {
  readonly lottery: LotteryInfo;
  /** Whether the table of recent draws is open. */
  readonly isOpen: boolean;
  /** Opens or closes that table. */
  readonly onOpen: (isOpen: boolean) => void;
}

/** Shows the current draw with its count-down, and the last result. A tap on that opens the table of recent draws. */
export const LotteryHeader = ({ lottery, isOpen, onOpen }: Props) => {
  const [draws] = useDraws([lottery.id]);
  const expect = draws?.previousResultPlan?.expect;
  useLayer(isOpen, () => onOpen(false));

  return (
    <section className={styles.header} data-family={findLotteryFamily(lottery.id)}>
      <CountDown lotteryId={lottery.id} draws={draws} />
      <button
        type="button"
        className={styles.previous}
        aria-expanded={isOpen}
        onClick={() => onOpen(!isOpen)}
      >
        <span className={styles.title}>
          {expect ? `${expect}期开奖` : '开奖'}
          <Icon path={isOpen ? iconUp : iconDown} size={60} />
        </span>
        <OpenCodeWidget lotteryId={lottery.id} draws={draws} />
      </button>
      <LatelyLotteryResult
        key={lottery.id}
        lotteryId={lottery.id}
        isOpen={isOpen}
        onClose={() => onOpen(false)}
      />
    </section>
  );
};
