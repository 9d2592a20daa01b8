/*
 * Holds the amount, takes the other details from its parent and sends both as one red packet. A
 * submit checks the chat, asks for the password of a gift, looks for a fault, asks for the
 * authenticator code of a gift and checks the chat again before sendPacket. Other kinds skip both
 * questions.
 */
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
import { usePayment } from '../../../ui/payment/usePayment';
import { checkGoogleCode } from '../../../ui/security/checkGoogleCode';
import { AmountField } from './AmountField';
import { askPaymentPassword } from './askPaymentPassword';
import { SubmitPacketButton } from './SubmitPacketButton';

interface Props {
  readonly conversation: Conversation;
  readonly kind: RedPacketKind;
  /** Everything but the money; undefined until the form is complete. */
  readonly details:
    | Pick<NewRedPacket, 'quantity' | 'thunderNum' | 'remark' | 'expireTimeSecond'>
    | undefined;
  /**
   * Fields for the details, placed between the amount and the button. The parent keeps their
   * state.
   */
  readonly children: ReactNode;
}

/** The form for one kind of red packet. A normal one is a gift, which needs the payment password. */
export const PacketForm = ({ conversation, kind, details, children }: Props) => {
  const page = usePage<'CreateRedPacket'>();
  const config = useAppState((state) => state.redPacketConfig);
  const [amount, setAmount] = useState('');
  // An empty field counts as zero, which SubmitPacketButton refuses.
  const money = Money.fromText(amount || '0');
  // Used only for the hint in the amount field; findPacketFault judges the amount on submit.
  const [least, most] = findMoneyRange(kind, config);
  const isGift = kind === 'normal';

  const { run: send, isBusy } = usePayment(
    async () => {
      if (!checkChat()) return;
      const withdrawPassword = isGift ? await askPaymentPassword(money) : '';
      // Compares with undefined because the empty text is the regular value for kinds that need no
      // password. A plain falsy test would stop them here.
      if (withdrawPassword === undefined) return;
      // A fault ends the submit before the authenticator code is asked for.
      const fault = findPacketFault({ kind, money, ...details }, config);
      if (fault) {
        showToast(fault);
        return;
      }
      const googleCode = isGift ? await checkGoogleCode() : '';
      // The chat may have disconnected while the user typed the codes.
      if (googleCode === undefined || !checkChat()) return;
      // For other kinds this is false, and spreading false adds nothing, so their request carries
      // neither field.
      const proof = isGift && { withdrawPassword, googleCode };
      return sendPacket(conversation, money, { packetType: kind, ...details, ...proof });
    },
    { onPlaced: () => page.close(), onUnknown: () => setAmount(''), refusalBy: 'toast' },
  );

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
