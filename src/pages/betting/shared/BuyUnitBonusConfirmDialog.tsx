import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import type { Outcome } from '../../../services/payments/Outcome';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { AidSubmitOrder } from './AidSubmitOrder';
import { BetConfirmation } from './BetConfirmation';
import styles from './BetConfirmation.module.css';
import { StakeEditor } from './StakeEditor';
import { useConfirmation } from './useConfirmation';
import { useNextExpect } from './useNextExpect';

interface Props {
  /** Complete except for the stake. */
  readonly prepareOrder: PrepareOrder;
  readonly buyNowPressed: (order: PrepareOrder) => Promise<Outcome>;
  /** Adds the order to the cart. Without it, the dialog has no such button. */
  readonly addToBugCarPressed?: (order: PrepareOrder) => void;
}

/** Confirms a bet: shows the order and what it can win, and lets the user set stake and rebate. */
export const BuyUnitBonusConfirmDialog = ({
  prepareOrder,
  buyNowPressed,
  addToBugCarPressed,
}: Props) => {
  const close = useCloseDialog();
  const confirmation = useConfirmation(prepareOrder, buyNowPressed);
  const { order, isBuying, buyForDraw, withStake, setReturnRatio } = confirmation;
  const [{ shortExpect } = order] = useNextExpect([order], {
    isPaused: isBuying,
    ask: ([nextOrder]) =>
      AidSubmitOrder.showDialogBetToNextExpect({
        okPressed: () => nextOrder && buyForDraw(nextOrder),
        canclePressed: close,
        closePressed: close,
      }),
  });

  const addToCart = () => {
    close();
    addToBugCarPressed?.(order);
  };

  return (
    <BetConfirmation
      confirmation={confirmation}
      shortExpect={shortExpect}
      buyColor={addToBugCarPressed ? 'red' : 'amber'}
      otherButtons={
        addToBugCarPressed && [
          { text: '加入购物车', color: 'amber', onPress: () => withStake(addToCart) },
        ]
      }
    >
      <label className={styles.rebate}>
        返利设置:
        <input
          type="range"
          max={20}
          value={order.returnRatio}
          onChange={(event) => setReturnRatio(event.target.valueAsNumber)}
        />
        <output>{order.returnRatio}%</output>
      </label>
      <StakeEditor confirmation={confirmation} />
      <div className={styles.sums}>
        <dl className={styles.totals}>
          <div>
            <dt>总注数</dt>
            <dd>
              <b>{order.totalCount}</b>注
            </dd>
          </div>
          <div>
            <dt>总金额</dt>
            <dd>
              <b>{order.totalMoney.toFixed(3)}</b>元
            </dd>
          </div>
        </dl>
        <p className={styles.win}>
          若中奖，单注最高中<b>{order.winMoneyText}</b>元
        </p>
      </div>
    </BetConfirmation>
  );
};
