import { countTransferFee } from '../../../domain/chat/countTransferFee';
import { Money } from '../../../domain/money/Money';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { SysConfigApi } from '../../../server/apis/SysConfigApi';
import { sendMoney } from '../../../services/chat/sendMoney';
import { useAppState } from '../../../store/useAppState';
import { checkChat } from '../../../ui/checkChat';
import { Form } from '../../../ui/form/Form';
import { Loaded } from '../../../ui/page/Loaded';
import { checkGoogleCode } from '../../../ui/security/checkGoogleCode';
import { useLoad } from '../../../ui/useLoad';
import { usePayment } from '../usePayment';
import { AmountField } from './AmountField';
import { askPaymentPassword } from './askPaymentPassword';
import { SubmitPacketButton } from './SubmitPacketButton';

interface Props {
  /** Who gets the money, by the chat id. */
  readonly toChatId: string;
  readonly amount: string;
  readonly onChange: (amount: string) => void;
  readonly onSent: () => void;
}

/** Sends money to a friend, who has to accept it. Which amounts are possible, the server decides. */
export const TransferForm = ({ toChatId, amount, onChange, onSent }: Props) => {
  const fees = useLoad(SysConfigApi.getWithdrawConfig);
  const money = Money.fromText(amount || '0');
  const fee = fees.value && countTransferFee(money, fees.value);
  // Until the chat has said who the member is there, nothing can be handed over.
  const hasProfile = useAppState((state) => state.chatUserInfo !== undefined);

  const { run: send, isBusy } = usePayment(async () => {
    const withdrawPassword = await askPaymentPassword(money, fee);
    if (!withdrawPassword) return;
    const googleCode = await checkGoogleCode();
    // Codes take their time, in which the chat may have gone.
    if (googleCode === undefined || !checkChat()) return;
    const transferMoney = money.amount;
    await sendMoney({
      conversation: { relationType: 'friend', relationId: toChatId },
      messageType: 'transferMoney',
      pay: () =>
        ChatImApi.chatTransferMoney({ toChatId, transferMoney, withdrawPassword, googleCode }),
      // How high the fee is, only the server knows. A second transfer would take the whole amount again.
      cost: 2 * money.cent - 1,
    });
    // Also when another friend has been chosen meanwhile.
    onSent();
  });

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
