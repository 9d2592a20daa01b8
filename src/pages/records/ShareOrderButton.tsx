/*
 * Offers to share a bet in the chat, and renders nothing unless both conditions hold. A tap writes
 * the order as message content, lets the member choose the receivers on another page and then
 * confirms the result with a way to the chat.
 */
import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { canShareOrder, writeSharedOrder } from '../../domain/orders/writeSharedOrder';
import { RouteHelper } from '../../navigation/RouteHelper';
import { CHAT } from '../../navigation/tabs';
import { useAppState } from '../../store/useAppState';
import { Modal } from '../../ui/dialog/Modal';
import { Icon } from '../../ui/Icon';
import { iconShare } from '../../ui/icons/chat';
import styles from './ShareOrderButton.module.css';

const openChat = () =>
  RouteHelper.pushWidget('MainApp', { index: CHAT }, { needAuth: true, trialLimit: true });

const share = async (order: LotteryOrder) => {
  const count = await RouteHelper.pushWidget('ChatShareSelect', {
    title: '注单分享',
    messageType: 'shareOrder',
    messageContent: writeSharedOrder(order),
  });
  // A count of 0 or none ends without a dialog. The way to the chat sits on the cancel button, so
  // `openChat` belongs in `cancelCallback`.
  if (count)
    Modal.confirm('注单已分享成功', { cancelText: '前往汀语室', cancelCallback: openChat });
};

/** Shares a bet with friends and groups, if the server and the bet's state allow it. */
export const ShareOrderButton = ({ order }: { readonly order: LotteryOrder }) => {
  // Undefined while there is no chat config, which hides the button as well.
  const isAllowed = useAppState((state) => state.chatConfig?.allowShareOrder);
  return (
    isAllowed &&
    canShareOrder(order) && (
      <button className={styles.share} onClick={() => share(order)} type="button">
        分享至汀语
        <Icon path={iconShare} size={60} />
      </button>
    )
  );
};
