import { type ReactNode, useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { findMoneyRange, findPacketFault } from '../../../domain/chat/findPacketFault';
import type { RedPacketKind } from '../../../domain/chat/RedPacketKind';
import { Money } from '../../../domain/money/Money';
import { usePage } from '../../../navigation/PageContext';
import type { NewRedPacket } from '../../../server/apis/RedPacketApi';
import { sendPacket } from '../../../services/chat/sendPacket';
import { useAppState } from '../../../store/useAppState';
import { checkChat } from '../../../ui/checkChat';
import { showToast } from '../../../ui/dialog/showToast';
import { Form } from '../../../ui/form/Form';
import { checkGoogleCode } from '../../../ui/security/checkGoogleCode';
import { usePayment } from '../usePayment';
import { AmountField } from './AmountField';
import { askPaymentPassword } from './askPaymentPassword';
import { SubmitPacketButton } from './SubmitPacketButton';

interface Props {
  readonly conversation: Conversation;
  readonly kind: RedPacketKind;
  /** What the packet is besides its money; nothing until all of that has been given. */
  readonly details:
    | Pick<NewRedPacket, 'quantity' | 'thunderNum' | 'remark' | 'expireTimeSecond'>
    | undefined;
  readonly children: ReactNode;
}

/** A red packet of one kind. A normal one is a gift, which only the owner of the account can make. */
export const PacketForm = ({ conversation, kind, details, children }: Props) => {
  const page = usePage<'CreateRedPacket'>();
  const config = useAppState((state) => state.redPacketConfig);
  const [amount, setAmount] = useState('');
  const money = Money.fromText(amount || '0');
  const [least, most] = findMoneyRange(kind, config);
  const isGift = kind === 'normal';

  const { run: send, isBusy } = usePayment(async () => {
    const withdrawPassword = isGift ? await askPaymentPassword(money) : '';
    if (withdrawPassword === undefined) return;
    const fault = findPacketFault({ kind, money, ...details }, config);
    if (fault) {
      showToast(fault);
      return;
    }
    const googleCode = isGift ? await checkGoogleCode() : '';
    // Codes take their time, in which the chat may have gone.
    if (googleCode === undefined || !checkChat()) return;
    const proof = isGift && { withdrawPassword, googleCode };
    await sendPacket(conversation, money, { packetType: kind, ...details, ...proof });
    page.close();
  });

  return (
    <Form onSubmit={send}>
      <AmountField
        hint={`${least.amount} - ${most.amount}`}
        label="总金额"
        onChange={setAmount}
        value={amount}
      />
      {children}
      <SubmitPacketButton
        isBusy={isBusy}
        isReady={details !== undefined}
        money={money}
        needsPassword={isGift}
        text="发送红包"
      />
    </Form>
  );
};
