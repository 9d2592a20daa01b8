import { useRef, useState } from 'react';
import { type AppliedStake, applyReturnRatio, applyStake } from '../../../domain/bets/applyStake';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { useAppState } from '../../../store/useAppState';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { showToast } from '../../../ui/dialog/showToast';

/** An order with the stake that the user is setting. */
interface StakedOrder {
  readonly order: PrepareOrder;
  /** What the stake's field reads. */
  readonly text: string;
  /** The quick amount that was tapped last. */
  readonly quickAmount?: number;
}

export type Confirmation = ReturnType<typeof useConfirmation>;

/**
 * The work of a dialog that confirms a bet: the stake within its limits, and the one purchase. `buyNowPressed` gives
 * whether the order was sold, or undefined when that isn't known.
 */
export const useConfirmation = (
  prepareOrder: PrepareOrder,
  buyNowPressed: (order: PrepareOrder) => Promise<boolean | undefined>,
) => {
  const close = useCloseDialog();
  const limits = useAppState((state) => state.bettingConfig);
  // An order that follows another one comes with its stake.
  const [staked, setStaked] = useState<StakedOrder>({
    order: prepareOrder,
    text: String(prepareOrder.unitMoneyCount || ''),
  });
  const { order, text } = staked;
  const stakeField = useRef<HTMLInputElement>(null);
  // Of two quick presses the second is refused while the first still runs.
  const [attempts, setAttempts] = useState(0);

  /** The order bears the very stake that the field reads. */
  const hasStake = order.unitMoneyCount >= 1 && Number(text) === order.unitMoneyCount;

  const takeOver = ({ order: limited, messages }: AppliedStake, isStakeSet: boolean) => {
    if (messages.length > 0) showToast(messages.join('，'), 'long');
    const stake = isStakeSet ? String(limited.unitMoneyCount) : text;
    setStaked({ ...staked, order: limited, text: stake });
  };

  const setStake = (count: number, unit = order.moneyUnitType) =>
    PrepareOrder.setUnitMoney(order, count, unit);

  /** Goes on when there is a stake, else leads to its field. */
  const withStake = (sell: () => void) => {
    if (hasStake) {
      sell();
      return;
    }
    // What was typed there counts only from the keyboard's "完成", which shows again.
    stakeField.current?.focus();
    showToast('请输入金额');
  };

  const sell = async (sold: PrepareOrder) => {
    setAttempts((count) => count + 1);
    const isSold = await buyNowPressed(sold);
    // What may be sold already isn't offered again, least of all for the next draw.
    if (isSold === false) setAttempts((count) => count - 1);
    else close();
  };

  return {
    ...staked,
    stakeField,
    isBuying: attempts > 0,
    withStake,

    /** Buys the order as it is, or as it has been agreed on for another draw. */
    buy(sold = order) {
      setStaked({ ...staked, order: sold });
      withStake(() => sell(sold));
    },

    /** Typing begins a new stake; until it is submitted there is none. */
    typeStake: (digits: string) => setStaked({ ...staked, order: setStake(0), text: digits }),
    submitStake: (digits: string) => takeOver(applyStake(order, digits, limits), true),
    setQuickAmount: (amount: number) =>
      setStaked({ order: setStake(amount), text: String(amount), quickAmount: amount }),
    setMoneyUnit: (unit: number) =>
      setStaked({ ...staked, order: setStake(order.unitMoneyCount, unit) }),
    setReturnRatio: (ratio: number) => takeOver(applyReturnRatio(order, ratio, limits), hasStake),
  };
};
