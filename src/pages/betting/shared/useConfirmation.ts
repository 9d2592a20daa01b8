import { useRef, useState } from 'react';
import { type AppliedStake, applyStake, limitStake } from '../../../domain/bets/applyStake';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { renewOdds } from '../../../domain/bets/renewOdds';
import { mayBePlaced, type Outcome } from '../../../services/payments/Outcome';
import { OddsLoadedEvent } from '../../../store/events/OddsLoadedEvent';
import { useAppState } from '../../../store/useAppState';
import { useEvent } from '../../../store/useEvent';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { showToast } from '../../../ui/dialog/showToast';
import { AidSubmitOrder } from './AidSubmitOrder';
import { useSteadyHandler } from './useSteadyHandler';

/** An order and the stake that the user is entering. */
interface StakedOrder {
  readonly order: PrepareOrder;
  /** The text of the stake field. */
  readonly text: string;
}

export type Confirmation = ReturnType<typeof useConfirmation>;

/** The state of a dialog that confirms a bet: keeps the stake within its limits and makes one purchase. */
export const useConfirmation = (
  prepareOrder: PrepareOrder,
  buyNowPressed: (order: PrepareOrder) => Promise<Outcome>,
) => {
  const close = useCloseDialog();
  const limits = useAppState((state) => state.bettingConfig);
  // A followed bet already has a stake, but the user must still enter one.
  const [staked, setStaked] = useState<StakedOrder>({ order: prepareOrder, text: '' });
  const { order, text } = staked;
  /** The last tapped quick amount. */
  const [quickAmount, setQuickAmount] = useState<number>();
  const stakeField = useRef<HTMLInputElement>(null);
  // Counts presses, because a second quick press fails as busy while the first is still pending.
  const [attempts, setAttempts] = useState(0);

  /** Whether the order has the stake that the field shows. */
  const hasStake = order.unitMoneyCount >= 1 && Number(text) === order.unitMoneyCount;

  const takeOver = ({ order: limited, messages }: AppliedStake, isStakeSet: boolean) => {
    if (messages.length > 0) showToast(messages.join('，'), 'long');
    const stake = isStakeSet ? String(limited.unitMoneyCount) : text;
    setStaked({ order: limited, text: stake });
  };

  useEvent(OddsLoadedEvent, ({ lotteryId, playModes }) => {
    const renewed = lotteryId === order.lotteryInfo.id ? renewOdds(order, playModes) : order;
    if (renewed === order) return;
    AidSubmitOrder.showNewOdds();
    takeOver(limitStake(renewed, limits), hasStake);
  });

  const setStake = (count: number, unit = order.moneyUnitType) =>
    PrepareOrder.setUnitMoney(order, count, unit);

  /** Continues if there is a stake; otherwise focuses its field. */
  const withStake = (sell: () => void) => {
    if (hasStake) {
      sell();
      return;
    }
    // A typed stake counts only after "完成" on the keyboard, so the keyboard opens again.
    stakeField.current?.focus();
    showToast('请输入金额');
  };

  const sell = async (sold: PrepareOrder) => {
    setAttempts((count) => count + 1);
    const outcome = await buyNowPressed(sold);
    if (mayBePlaced(outcome)) close();
    else setAttempts((count) => count - 1);
  };

  /**
   * Buys the order for another draw, which the user has accepted. If the odds have changed, it only moves the order there.
   * The user can then check it.
   */
  const buyForDraw = useSteadyHandler((offered: PrepareOrder) => {
    const { expect, shortExpect, bonusList } = offered;
    const moved = { ...order, expect, shortExpect };
    setStaked({ ...staked, order: moved });
    if (order.bonusList === bonusList) withStake(() => sell(moved));
    else AidSubmitOrder.showNewOdds();
  });

  return {
    ...staked,
    quickAmount,
    stakeField,
    isBuying: attempts > 0,
    withStake,

    buy: () => withStake(() => sell(order)),
    buyForDraw,

    /** Typing clears the stake until the new one is submitted. */
    typeStake: (digits: string) => setStaked({ order: setStake(0), text: digits }),
    submitStake: (digits: string) => takeOver(applyStake(order, digits, limits), true),
    setQuickAmount(amount: number) {
      setQuickAmount(amount);
      takeOver(limitStake(setStake(amount), limits), true);
    },
    setMoneyUnit: (unit: number) =>
      takeOver(limitStake(setStake(order.unitMoneyCount, unit), limits), hasStake),
    setReturnRatio: (ratio: number) =>
      takeOver(limitStake(PrepareOrder.setReturnRatio(order, ratio), limits), hasStake),
  };
};
