import { useRef } from 'react';
import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { reloadBalance } from '../../../services/account/balance';
import { useAppState } from '../../../store/useAppState';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { Icon } from '../../../ui/Icon';
import { iconRefresh } from '../../../ui/icons/common';
import { BetConfirmation } from './BetConfirmation';
import styles from './BetConfirmation.module.css';
import { buyOrder } from './buyOrder';
import { openNotice } from './openNotice';
import { StakeEditor } from './StakeEditor';
import { useConfirmation } from './useConfirmation';
import { useNextExpect } from './useNextExpect';

/** Confirms a bet on a streak. It can't move to the next draw, which may end the streak. */
export const BuyUnitConfirmDialogInLongDragon = ({
  prepareOrder,
}: {
  /** Complete except for the stake. */
  readonly prepareOrder: PrepareOrder;
}) => {
  const close = useCloseDialog();
  const confirmation = useConfirmation(prepareOrder, buyOrder);
  const { order, isBuying } = confirmation;
  const amount = useAppState((state) => state.userBalance)?.amount ?? '--';

  const isOver = useRef(false);
  useNextExpect([order], {
    isPaused: isBuying,
    ask() {
      // The user already knows. Yet another draw closes the dialog.
      if (isOver.current) {
        close();
        return { close };
      }
      isOver.current = true;
      return openNotice({ body: '本期投注已截止', okPressed: close, closePressed: close });
    },
  });

  return (
    <BetConfirmation confirmation={confirmation} shortExpect={order.shortExpect}>
      <StakeEditor confirmation={confirmation} />
      <p className={styles.balance}>
        用户余额:
        <button type="button" onClick={reloadBalance}>
          <b>{amount}</b>元 <Icon path={iconRefresh} size={42} />
        </button>
      </p>
      <div className={styles.sums}>
        <p className={styles.win}>
          若中奖，单注最高中<b>{order.winMoneyText}</b>元
        </p>
      </div>
    </BetConfirmation>
  );
};
