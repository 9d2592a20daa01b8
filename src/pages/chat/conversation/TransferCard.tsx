import type { ChatTransferMoney } from '../../../domain/chat/ChatTransferMoney';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { Icon } from '../../../ui/Icon';
import { iconTransfer } from '../../../ui/icons/account';
import { iconReturned } from '../../../ui/icons/chat';
import { iconCheckCircle } from '../../../ui/icons/common';
import styles from './MoneyCard.module.css';

const outcomes = new Map([
  [1, { caption: '已收款', icon: iconCheckCircle }],
  [2, { caption: '已退还', icon: iconReturned }],
]);

interface Props {
  /** The id of the message that carries the transfer. */
  readonly uuid: string;
  readonly transfer: ChatTransferMoney;
}

/** A transfer between friends. */
export const TransferCard = ({ uuid, transfer }: Props) => {
  const state = transfer.receiveState?.code;
  const { caption, icon } = outcomes.get(state ?? 0) ?? { caption: '聊天转账', icon: iconTransfer };
  return (
    <button
      className={styles.card}
      onClick={() => RouteHelper.pushWidget('ShowTransferMoney', { transferMoney: transfer, uuid })}
      type="button"
    >
      <span className={state === 0 ? styles.head : `${styles.head} ${styles.finished}`}>
        <Icon path={icon} size={84} />
        <span className={styles.texts}>
          <b className={styles.money}>{transfer.transferMoney?.amount}</b>
          {caption}
        </span>
      </span>
      <span className={styles.foot}>汀语转账</span>
    </button>
  );
};
