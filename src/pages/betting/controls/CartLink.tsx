import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconForward } from '../../../ui/icons/common';
import styles from './CartLink.module.css';

/** Opens the cart. Hidden while the cart is empty. */
export const CartLink = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const count = useAppState((state) => state.prepareOrderList.length);
  if (count === 0) return null;
  return (
    <button
      type="button"
      className={styles.link}
      onClick={() => RouteHelper.pushWidget('AutoBuyCart', { lottery })}
    >
      购物车里有{count}个注单未提交
      <Icon path={iconForward} size={48} />
    </button>
  );
};
