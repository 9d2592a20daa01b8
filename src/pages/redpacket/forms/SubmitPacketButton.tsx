/*
 * Shows the amount and lets the surrounding form be submitted once it is complete and the money is
 * above zero. The button is of type submit, so the click reaches the form's onSubmit rather than a
 * handler here.
 */
import type { Money } from '../../../domain/money/Money';
import { Button } from '../../../ui/Button';
import { offerPasswordHelp } from '../../../ui/security/offerPasswordHelp';
import styles from './Forms.module.css';
import { ShowPacketMoney } from './ShowPacketMoney';

interface Props {
  readonly text: string;
  readonly money: Money;
  /** Whether the form is complete. */
  readonly isReady: boolean;
  readonly isBusy: boolean;
  /**
   * Adds the link for a forgotten password, which doesn't submit the form.
   */
  readonly needsPassword: boolean;
}

/** The amount and the submit button of a form that sends money. */
export const SubmitPacketButton = ({ text, money, isReady, isBusy, needsPassword }: Props) => (
  <>
    <ShowPacketMoney money={money} />
    <Button disabled={!isReady || money.cent <= 0} isBig isBusy={isBusy} type="submit">
      {text}
    </Button>
    {needsPassword && (
      <button className={styles.help} onClick={offerPasswordHelp} type="button">
        忘记密码？
      </button>
    )}
  </>
);
