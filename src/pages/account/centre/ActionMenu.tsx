import { RouteHelper } from '../../../navigation/RouteHelper';
import { signIn } from '../../../services/account/signIn';
import { Modal } from '../../../ui/dialog/Modal';
import { Icon } from '../../../ui/Icon';
import { iconSignIn, iconTransfer } from '../../../ui/icons/account';
import { usePayment } from '../../../ui/payment/usePayment';
import styles from './ActionMenu.module.css';

const openTransfer = () => RouteHelper.pushWidget('TransferMoneyToFriend');

/** The most frequent actions of the user centre. */
export const ActionMenu = () => {
  const { run: sign, isBusy } = usePayment(signIn, {
    onPlaced: ({ message }) => void Modal.alert(message),
  });
  return (
    <div className={styles.menu}>
      <button type="button" onClick={openTransfer}>
        <Icon path={iconTransfer} />
        <span>转账</span>
      </button>
      <button type="button" aria-disabled={isBusy} onClick={sign}>
        <Icon path={iconSignIn} look="tinted" />
        <span>{isBusy ? '请稍后...' : '签到'}</span>
      </button>
    </div>
  );
};
