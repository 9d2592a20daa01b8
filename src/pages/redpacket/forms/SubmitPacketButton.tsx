import type { Money } from '../../../domain/money/Money';
import { Button } from '../../../ui/Button';
import { offerPasswordHelp } from '../../../ui/security/offerPasswordHelp';
import styles from './Forms.module.css';
import { ShowPacketMoney } from './ShowPacketMoney';

interface Props {
  readonly text: string;
  readonly money: Money;
  /** Everything that the payment needs has been given. */
  readonly isReady: boolean;
  readonly isBusy: boolean;
  readonly needsPassword: boolean;
}

/** The end of a form that sends money: how much it is, and the button. */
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
