/*
 * Draws a row of buttons from a small table of text, icon and action. Most entries push a page,
 * while the account entry switches the main tab if the user is logged in and asks for a login
 * otherwise.
 */
import type { TabArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { MY } from '../../navigation/tabs';
import { store } from '../../store/store';
import { Icon } from '../../ui/Icon';
import { iconGift, iconHeadset, iconReceipt, iconWallet } from '../../ui/icons/main';
import { openCustomService } from '../../ui/openCustomService';
import styles from './ActionImageBar.module.css';

/** The home page's shortcuts. */
export const ActionImageBar = ({ goMainAppIndex }: TabArgs) => {
  // Reads the login state at the moment of the tap, so the bar needs no subscription to the store
  // and doesn't render again on a login.
  const openAccount = () => {
    if (store.getState().isLogin) goMainAppIndex(MY);
    else RouteHelper.pushWidget('Login');
  };
  // Built inside the component because `openAccount` needs `goMainAppIndex`. The texts double as
  // React keys and must differ.
  const actions = [
    { text: '我的账户', icon: iconWallet, open: openAccount },
    {
      text: '投注记录',
      icon: iconReceipt,
      open: () => RouteHelper.pushWidget('MyOrderIndex'),
    },
    { text: '优惠活动', icon: iconGift, open: () => RouteHelper.pushWidget('ActivitieIndex') },
    { text: '在线客服', icon: iconHeadset, open: openCustomService },
  ];
  return (
    <nav aria-label="快捷入口" className={styles.bar}>
      {actions.map(({ text, icon, open }) => (
        <button className={styles.entry} key={text} onClick={open} type="button">
          <Icon look="tinted" path={icon} size={96} />
          {text}
        </button>
      ))}
    </nav>
  );
};
