import { useRef, useState } from 'react';
import { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { DialogFrame } from '../../../ui/dialog/DialogFrame';
import { showToast } from '../../../ui/dialog/showToast';
import { AidSubmitOrder } from './AidSubmitOrder';
import styles from './BetConfirmation.module.css';
import { CheckedBars } from './CheckedBars';
import { hasStake, type StakedOrder, StakeEditor } from './StakeEditor';
import { useNextExpect } from './useNextExpect';

interface Props {
  /** The order as it was ticked, for the draw that the dialog names. */
  readonly prepareOrder: PrepareOrder;
  /** Gives whether the order was sold, or undefined when that isn't known. */
  readonly buyNowPressed: (order: PrepareOrder) => Promise<boolean | undefined>;
  readonly addToBugCarPressed: (order: PrepareOrder) => void;
}

/** The last step of a bet: what is bought, at what stake and rebate, and what it can win. */
export const BuyUnitBonusConfirmDialog = ({
  prepareOrder,
  buyNowPressed,
  addToBugCarPressed,
}: Props) => {
  const close = useCloseDialog();
  const [staked, setStaked] = useState<StakedOrder>({ order: prepareOrder, text: '' });
  // Of two quick presses the second is refused while the first still runs.
  const [attempts, setAttempts] = useState(0);
  const isBuying = attempts > 0;
  const { order } = staked;
  const stakeField = useRef<HTMLInputElement>(null);

  const buy = async (sold: PrepareOrder) => {
    setAttempts((count) => count + 1);
    const isSold = await buyNowPressed(sold);
    if (isSold === false) {
      setAttempts((count) => count - 1);
      return;
    }
    // What may be sold already isn't offered again, least of all for the next draw.
    close();
    if (isSold) AidSubmitOrder.showDialogSubmitOrderSuccess();
  };

  const addToCart = () => {
    close();
    addToBugCarPressed(order);
  };

  const withStake = (sell: () => void) => {
    if (hasStake(staked)) {
      sell();
      return;
    }
    // What was typed there counts only from the keyboard's "完成", which shows again.
    stakeField.current?.focus();
    showToast('请输入金额');
  };

  const { shortExpect } = useNextExpect(order, {
    isPaused: isBuying,
    onAgree: (dated) => {
      setStaked({ ...staked, order: dated });
      withStake(() => buy(dated));
    },
    onLeave: close,
  });

  return (
    <DialogFrame
      title={
        <>
          {order.lotteryInfo.name}
          <small className={styles.expect}>
            第<b>{shortExpect}</b>期
          </small>
        </>
      }
      hasTitleLine
      onCross={close}
      buttons={[
        {
          text: '加入购物车',
          color: 'amber',
          isBusy: isBuying,
          onPress: () => withStake(addToCart),
        },
        {
          text: isBuying ? '请稍后...' : '立即购买',
          onPress: () => withStake(() => buy(order)),
        },
      ]}
    >
      <div className={styles.body} inert={isBuying}>
        <CheckedBars order={order} />
        <label className={styles.rebate}>
          返利设置:
          <input
            type="range"
            max={20}
            value={order.returnRatio}
            onChange={(event) =>
              setStaked({
                ...staked,
                order: PrepareOrder.setReturnRatio(order, event.target.valueAsNumber),
              })
            }
          />
          <output>{order.returnRatio}%</output>
        </label>
        <StakeEditor ref={stakeField} staked={staked} onChange={setStaked} />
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
      </div>
    </DialogFrame>
  );
};
