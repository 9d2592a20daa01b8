/*
 * Draws the stake controls of a dialog and keeps no state of its own. The values come from the
 * `confirmation` object, and typing, submitting and pressing go back to its handlers, which then
 * supply the new order and text.
 */
import { moneyUnits } from '../../../domain/bets/PrepareOrder';
import { NumberField } from '../../../ui/keyboard/NumberField';
import styles from './BetConfirmation.module.css';
import { MoneyButtonGroup } from './MoneyButtonGroup';
import type { Confirmation } from './useConfirmation';

/**
 * Counted in the order's present unit, so the same 50 can mean 50 元 or 50 角.
 */
const quickAmounts = [10, 50, 100, 500, 1000, 5000];

/** Sets the stake of each bet: typed or a quick amount, in 元, 角 or 分. */
export const StakeEditor = ({ confirmation }: { readonly confirmation: Confirmation }) => {
  const { order, text, quickAmount, stakeField } = confirmation;
  // A quick amount looks selected only while the order still has that count; typing resets the
  // count to 0 and so ends it.
  return (
    <>
      <div className={styles.stake}>
        <span>单注金额：</span>
        <NumberField
          ref={stakeField}
          aria-label="单注金额"
          caption="请输入购买金额"
          hint="请输入金额"
          value={text}
          onChange={confirmation.typeStake}
          onEnter={() => confirmation.typeStake('')}
          onSubmit={confirmation.submitStake}
        />
        <MoneyButtonGroup
          name="单位"
          look="units"
          items={moneyUnits.map((unit, value) => ({ label: unit.text, value }))}
          selected={order.moneyUnitType}
          onPressed={confirmation.setMoneyUnit}
        />
      </div>
      <MoneyButtonGroup
        name="快捷金额"
        look="amounts"
        items={quickAmounts.map((value) => ({ label: value + order.moneyUnitText, value }))}
        selected={quickAmount === order.unitMoneyCount ? quickAmount : undefined}
        onPressed={confirmation.setQuickAmount}
      />
    </>
  );
};
