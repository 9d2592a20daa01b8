import { reloadBalance } from '../../../services/account/balance';
import { useAppState } from '../../../store/useAppState';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { iconRefresh } from '../../../ui/icons/common';
import styles from './BettingBar.module.css';

interface BarButton {
  readonly text: string;
  readonly onPress: () => void;
}

interface Props {
  /** The size of the purchase: "3注". */
  readonly sum: string;
  /** The page is about to reload the balance. The last one would only flash. */
  readonly isBalanceOld?: boolean;
  readonly left: BarButton;
  /** The button that buys. */
  readonly right: BarButton;
  /** The colour of the button that buys. */
  readonly look?: 'red' | 'orange';
  readonly onReloadBalance?: () => void;
}

/** The footer of a page that sells bets, with the size of the purchase, the balance and two buttons. */
export const BettingBar = ({
  sum,
  isBalanceOld = false,
  left,
  right,
  look = 'red',
  onReloadBalance,
}: Props) => {
  const balance = useAppState((state) => state.userBalance);
  const amount = (!isBalanceOld && balance?.amount) || '--';
  return (
    <div className={styles.bar}>
      <button type="button" onClick={left.onPress}>
        {left.text}
      </button>
      <button
        type="button"
        className={styles.sums}
        onClick={() => {
          reloadBalance();
          onReloadBalance?.();
        }}
      >
        <b>{sum}</b>
        <span>
          余额:{amount}元 <Icon path={iconRefresh} size={36} />
        </span>
      </button>
      <Button className={styles[look]} onClick={right.onPress}>
        {right.text}
      </Button>
    </div>
  );
};
