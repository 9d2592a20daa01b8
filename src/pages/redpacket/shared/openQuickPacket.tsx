import { useState } from 'react';
import { RuntimeData } from '../../../device/RuntimeData';
import type { Conversation } from '../../../domain/chat/Conversation';
import { QuickPresets } from '../../../domain/chat/QuickPresets';
import { Money } from '../../../domain/money/Money';
import { sendPacket } from '../../../services/chat/sendPacket';
import { Button } from '../../../ui/Button';
import { checkChat } from '../../../ui/checkChat';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { Modal } from '../../../ui/dialog/Modal';
import { usePayment } from '../../../ui/payment/usePayment';
import { MoneyButtonGroup } from '../../betting/shared/MoneyButtonGroup';
import styles from './QuickPacket.module.css';

const kinds = {
  thunder: {
    title: '扫雷快捷发包',
    amounts: 'thunderPacketMoneys',
    label: '雷号：',
    listNumbers: () => [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    toDetails: (thunderNum: number) => ({ thunderNum }),
  },
  cattle: {
    title: '牛牛快捷发包',
    amounts: 'cattleMoneys',
    label: '个数：',
    listNumbers: (presets: QuickPresets) => QuickPresets.listChoices(presets, 'cattleQuantitys'),
    toDetails: (quantity: number) => ({ quantity }),
  },
} as const;

interface Props {
  readonly kind: keyof typeof kinds;
  readonly conversation: Conversation;
}

const toItem = (value: number) => ({ value, label: String(value) });

/** Sends a packet in one step, from preset amounts and numbers. */
const QuickPacketSheet = ({ kind, conversation }: Props) => {
  const close = useCloseDialog();
  const { title, amounts, label, listNumbers, toDetails } = kinds[kind];
  const [presets] = useState(() => QuickPresets.read(RuntimeData.get('quickRedPacketSetting')));
  const moneys = QuickPresets.listChoices(presets, amounts);
  const numbers = listNumbers(presets);
  const [money = 0, setMoney] = useState(moneys[0]);
  const [number = 0, setNumber] = useState(numbers[0]);
  const { run: send, isBusy } = usePayment(
    async () =>
      checkChat()
        ? sendPacket(conversation, Money.fromCent(money * 1000), {
            packetType: kind,
            ...toDetails(number),
          })
        : undefined,
    { onPlaced: close, onUnknown: close, refusalBy: 'toast' },
  );
  return (
    <div className={styles.sheet}>
      <h2>{title}</h2>
      <div className={styles.choices} inert={isBusy}>
        <p>金额：</p>
        <MoneyButtonGroup
          items={moneys.map((value) => ({ value, label: `${value}元` }))}
          look="amounts"
          name="金额"
          onPressed={setMoney}
          selected={money}
        />
        <p>{label}</p>
        <MoneyButtonGroup
          items={numbers.map(toItem)}
          look="numbers"
          name={label.slice(0, 2)}
          onPressed={setNumber}
          selected={number}
        />
      </div>
      <div className={styles.buttons}>
        <Button disabled={isBusy} look="outlined" onClick={close}>
          取消
        </Button>
        <Button busyText="发送中..." isBusy={isBusy} onClick={send}>
          发送
        </Button>
      </div>
    </div>
  );
};

/** Opens a sheet that sends a quick packet to a group. */
export const openQuickPacket = (kind: Props['kind'], conversation: Conversation) =>
  Modal.open(<QuickPacketSheet conversation={conversation} kind={kind} />, {
    frame: 'sheet',
    label: kinds[kind].title,
  });
