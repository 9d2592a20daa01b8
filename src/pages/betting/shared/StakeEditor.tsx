import type { Ref } from 'react';
import { applyStake } from '../../../domain/bets/applyStake';
import { moneyUnits, PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { useAppState } from '../../../store/useAppState';
import { showToast } from '../../../ui/dialog/showToast';
import { NumberField } from '../../../ui/keyboard/NumberField';
import styles from './BetConfirmation.module.css';
import { MoneyButtonGroup } from './MoneyButtonGroup';

const quickAmounts = [10, 50, 100, 500, 1000, 5000];

/** An order with the stake that the user is setting. */
export interface StakedOrder {
  readonly order: PrepareOrder;
  /** What the field reads; it counts only once it has been applied to the order. */
  readonly text: string;
  /** The quick amount that was tapped last. */
  readonly quickAmount?: number;
}

/** The order bears the very stake that the field reads. */
export const hasStake = ({ order, text }: StakedOrder): boolean =>
  order.unitMoneyCount >= 1 && Number(text) === order.unitMoneyCount;

interface Props {
  /** Its `focus` opens the keyboard for the stake. */
  readonly ref: Ref<Pick<HTMLInputElement, 'focus'>>;
  readonly staked: StakedOrder;
  readonly onChange: (staked: StakedOrder) => void;
}

/** The money for each bet: typed, or one of the quick amounts, in 元, 角 or 分. */
export const StakeEditor = ({ ref, staked, onChange }: Props) => {
  const bettingConfig = useAppState((state) => state.bettingConfig);
  const { order, text, quickAmount } = staked;

  const submit = (digits: string) => {
    const applied = applyStake(order, digits, bettingConfig);
    const message = applied.messages.at(-1);
    if (message) showToast(message);
    onChange({ ...staked, order: applied.order, text: String(applied.order.unitMoneyCount) });
  };

  return (
    <>
      <div className={styles.stake}>
        <span>单注金额：</span>
        <NumberField
          ref={ref}
          aria-label="单注金额"
          hint="请输入金额"
          value={text}
          onChange={(digits) => onChange({ ...staked, text: digits })}
          onEnter={() => onChange({ ...staked, text: '' })}
          onSubmit={submit}
        />
        <MoneyButtonGroup
          name="单位"
          look="units"
          items={moneyUnits.map((unit, value) => ({ label: unit.text, value }))}
          selected={order.moneyUnitType}
          onPressed={(unit) =>
            onChange({
              ...staked,
              order: PrepareOrder.setUnitMoney(order, order.unitMoneyCount, unit),
            })
          }
        />
      </div>
      <MoneyButtonGroup
        name="快捷金额"
        look="amounts"
        items={quickAmounts.map((value) => ({ label: value + order.moneyUnitText, value }))}
        selected={quickAmount === order.unitMoneyCount ? quickAmount : undefined}
        onPressed={(amount) =>
          onChange({
            order: PrepareOrder.setUnitMoney(order, amount, order.moneyUnitType),
            text: String(amount),
            quickAmount: amount,
          })
        }
      />
    </>
  );
};
