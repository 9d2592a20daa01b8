import { countTransferFee } from '../../../domain/chat/countTransferFee';
import { Money } from '../../../domain/money/Money';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { SysConfigApi } from '../../../server/apis/SysConfigApi';
import { sendMoney } from '../../../services/chat/sendMoney';
import { useAppState } from '../../../store/useAppState';
import { checkChat } from '../../../ui/checkChat';
import { Form } from '../../../ui/form/Form';
import { Loaded } from '../../../ui/page/Loaded';
import { usePayment } from '../../../ui/payment/usePayment';
import { checkGoogleCode } from '../../../ui/security/checkGoogleCode';
import { useLoad } from '../../../ui/useLoad';
import { AmountField } from './AmountField';
import { askPaymentPassword } from './askPaymentPassword';
import { SubmitPacketButton } from './SubmitPacketButton';

interface Props {
  /** The receiver's chat id. */
  readonly toChatId: string;
  readonly amount: string;
  readonly onChange: (amount: string) => void;
  readonly onSent: () => void;
}

/** Sends money to a friend, who has to accept it. The server decides which amounts are possible. */
export const FriendTransferForm = ({ toChatId, amount, onChange, onSent }: Props) => {
  const fees = useLoad(SysConfigApi.getWithdrawConfig);
  const money = Money.fromText(amount || '0');
  const fee = fees.value && countTransferFee(money, fees.value);
  // Without the member's chat profile, the money can't be handed over.
  const hasProfile = useAppState((state) => state.chatUserInfo !== undefined);

  const { run: send, isBusy } = usePayment(
    async () => {
      if (!checkChat()) return;
      const withdrawPassword = await askPaymentPassword(money, fee);
      if (!withdrawPassword) return;
      const googleCode = await checkGoogleCode();
      // The chat may have disconnected while the user typed the codes.
      if (googleCode === undefined || !checkChat()) return;
      const transferMoney = money.amount;
      return sendMoney({
        conversation: { relationType: 'friend', relationId: toChatId },
        messageType: 'transferMoney',
        send: () =>
          ChatImApi.chatTransferMoney({ toChatId, transferMoney, withdrawPassword, googleCode }),
        // Only the server knows the fee. Twice the amount would mean a second transfer.
        cost: 2 * money.cent - 1,
      });
    },
    { onPlaced: onSent, onUnknown: () => onChange(''), refusalBy: 'toast' },
  );

  return (
    <Loaded load={fees}>
      {() => (
        <Form onSubmit={send}>
          <AmountField hint="请输入转账金额" label="转账金额" onChange={onChange} value={amount} />
          <SubmitPacketButton
            isBusy={isBusy}
            isReady={hasProfile}
            money={money}
            needsPassword
            text="确认"
          />
        </Form>
      )}
    </Loaded>
  );
};
