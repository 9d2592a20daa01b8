import { formatDecimal } from '../../domain/bets/formatDecimal';
import type { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { useAppState } from '../../store/useAppState';
import { Icon } from '../../ui/Icon';
import { iconDelete } from '../../ui/icons/common';
import styles from './AutoBuyCart.module.css';

interface Props {
  readonly order: PrepareOrder;
  readonly isOfOtherLottery: boolean;
  readonly onTrace: () => void;
  readonly onDelete: () => void;
}

/** An order in the cart. If its lottery has more draws today, "追号" bets on it in several of them. */
export const CartOrder = ({ order, isOfOtherLottery, onTrace, onDelete }: Props) => {
  const { lotteryInfo, bettingPlayMode, userBonusString, returnRatio } = order;
  const isLastOfDay = useAppState(
    ({ currentPreviousExpectDataMap }) =>
      currentPreviousExpectDataMap[lotteryInfo.id]?.currentResultPlan?.lastExpect === true,
  );
  const isFrequent = lotteryInfo.frequency.code === LotteryInfo.FREQUENCY_HIGH.code;
  return (
    <li className={styles.order}>
      <button
        type="button"
        aria-label="删除"
        className={styles.delete}
        // The second tap of a double tap would delete the next order, which has moved up.
        onClick={({ detail }) => detail < 2 && onDelete()}
      >
        <Icon path={iconDelete} />
      </button>
      <div className={styles.texts}>
        <b>{order.bettingContent}</b>
        <span>
          赔率{userBonusString} 返利{returnRatio}%
        </span>
        <span>
          {isOfOtherLottery && `${lotteryInfo.name} `}
          {bettingPlayMode} {order.totalCount}注 {formatDecimal(order.totalMoney)}元
        </span>
      </div>
      {isFrequent && !isLastOfDay && (
        <button type="button" className={styles.trace} onClick={onTrace}>
          <span>追号</span>
        </button>
      )}
    </li>
  );
};
