import type { Money } from '../../../domain/money/Money';
import { askWithdrawPassword } from '../../../ui/security/askWithdrawPassword';
import styles from './Forms.module.css';
import { ShowPacketMoney } from './ShowPacketMoney';

/** Asks for the payment password. Shows the amount and the fee above the field. */
export const askPaymentPassword = (money: Money, fee?: Money) =>
  askWithdrawPassword(
    '请输入提现密码',
    '',
    <>
      <ShowPacketMoney money={money} />
      {fee && fee.cent > 0 && (
        <>
          <p>手续费：{fee.amount}元</p>
          <p className={styles.tip}>使用汀语转账功能，需要满足打码量否则将收取一定比例的手续费！</p>
        </>
      )}
    </>,
  );
