import { useEffect, useState } from 'react';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { openLayer } from '../../../navigation/layers';
import { eventBus } from '../../../store/eventBus';
import {
  CloseLatelyLotteryResultEvent,
  ClosePlayHelpMenuEvent,
  ClosePlayModeMenuEvent,
} from '../../../store/events/BuyPageCloseEvent';
import { Icon } from '../../../ui/Icon';
import { iconDown, iconUp } from '../../../ui/icons/common';
import { OpenCodeWidget } from '../../../ui/lottery/OpenCodeWidget';
import { useDraws } from '../../../ui/lottery/useDraws';
import { CountDown } from './CountDown';
import { LatelyLotteryResult } from './LatelyLotteryResult';
import styles from './LotteryHeader.module.css';

/** The current draw with its count-down and the last draw's numbers, over the table of recent draws. */
export const LotteryHeader = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const [draws] = useDraws([lottery.id]);
  const [isOpen, setIsOpen] = useState(false);
  const expect = draws?.previousResultPlan?.expect;

  useEffect(() => eventBus.listen(CloseLatelyLotteryResultEvent, () => setIsOpen(false)), []);
  useEffect(() => (isOpen ? openLayer(() => setIsOpen(false)) : undefined), [isOpen]);

  const toggle = () => {
    eventBus.post(new ClosePlayHelpMenuEvent());
    eventBus.post(new ClosePlayModeMenuEvent());
    setIsOpen(!isOpen);
  };

  return (
    <section className={styles.header} data-family={findLotteryFamily(lottery.id)}>
      <CountDown lotteryId={lottery.id} draws={draws} />
      <button type="button" className={styles.previous} aria-expanded={isOpen} onClick={toggle}>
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
        onClose={() => setIsOpen(false)}
      />
    </section>
  );
};
