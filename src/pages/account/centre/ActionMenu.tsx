import { RouteHelper } from '../../../navigation/RouteHelper';
import { SignApi } from '../../../server/apis/SignApi';
import { renewBalance } from '../../../services/account/balance';
import { Modal } from '../../../ui/dialog/Modal';
import { Icon } from '../../../ui/Icon';
import { iconSignIn, iconTransfer } from '../../../ui/icons/account';
import { useAction } from '../../../ui/useAction';
import styles from './ActionMenu.module.css';

const openTransfer = () => RouteHelper.pushWidget('TransferMoneyToFriend');

/** The most frequent actions. */
export const ActionMenu = () => {
  const { run: sign, isBusy } = useAction(async () => {
    try {
      const answer = await SignApi.userSign();
      return () => Modal.alert(answer || '操作成功');
    } finally {
      // Signing in pays a bonus, perhaps even if the answer was lost.
      renewBalance();
    }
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
