import { type ReactNode, useState } from 'react';
import { Money } from '../../../domain/money/Money';
import { usePage } from '../../../navigation/PageContext';
import type { Outcome } from '../../../services/payments/Outcome';
import { Button } from '../../../ui/Button';
import { Form } from '../../../ui/form/Form';
import { Icon } from '../../../ui/Icon';
import { iconYuan } from '../../../ui/icons/account';
import { iconClose } from '../../../ui/icons/common';
import { NumberField } from '../../../ui/keyboard/NumberField';
import { usePayment } from '../../../ui/payment/usePayment';
import { checkGoogleCode } from '../../../ui/security/checkGoogleCode';
import { MoneyButtonGroup } from '../../betting/shared/MoneyButtonGroup';
import styles from './SavingsTransferForm.module.css';

const quickAmounts = [100, 500, 1000, 5000, 10_000, 50_000];
const writeAmount = (value: number) => Money.fromCent(value * 1000).amount;

interface Props {
  /** The name of the amount. */
  readonly label: string;
  /** Shown opposite the label. */
  readonly note?: ReactNode;
  /** The name of the balance that is debited, and its amount. */
  readonly source: string;
  readonly balance: string;
  /** The text of the button that fills in the whole balance, and that amount once it is known. */
  readonly allText: string;
  readonly all: string | undefined;
  readonly submitText: string;
  /** Lets the user submit an empty amount, which the server refuses. */
  readonly sendsEmpty?: boolean;
  readonly send: (money: string, googleCode: string) => Promise<Outcome>;
}

/** Moves an amount between the main balance and savings. The server decides which amounts are possible. */
export const SavingsTransferForm = ({
  label,
  note,
  source,
  balance,
  allText,
  all,
  submitText,
  sendsEmpty = false,
  send,
}: Props) => {
  const [amount, setAmount] = useState('');
  const page = usePage<'TransferIn' | 'TransferOut'>();
  const { run: transfer, isBusy } = usePayment(
    async () => {
      const googleCode = await checkGoogleCode();
      return googleCode === undefined ? undefined : send(amount, googleCode);
    },
    { onPlaced: () => page.close(), onUnknown: () => setAmount('') },
  );

  return (
    <div className={styles.panel}>
      <Form onSubmit={transfer}>
        <p className={styles.line}>
          {label}
          <small>{note}</small>
        </p>
        <NumberField
          aria-label={label}
          caption={label}
          className={styles.amount}
          end={
            <button aria-label="清空" onClick={() => setAmount('')} type="button">
              <Icon path={iconClose} size={60} />
            </button>
          }
          hasDecimals
          hint=""
          icon={iconYuan}
          maxLength={18}
          onChange={setAmount}
          value={amount}
        />
        <p className={styles.line}>
          <span>
            {source} ¥<b>{balance}</b>，
          </span>
          <button onClick={() => all !== undefined && setAmount(all)} type="button">
            {allText}
          </button>
        </p>
        <p className={styles.prompt}>请选择金额</p>
        <MoneyButtonGroup
          items={quickAmounts.map((value) => ({ label: String(value), value }))}
          look="amounts"
          name="快捷金额"
          onPressed={(value) => setAmount(writeAmount(value))}
          selected={quickAmounts.find((value) => writeAmount(value) === amount)}
        />
        <Button disabled={!sendsEmpty && amount === ''} isBig isBusy={isBusy} type="submit">
          {submitText}
        </Button>
      </Form>
    </div>
  );
};
