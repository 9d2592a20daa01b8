import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { NumberField } from '../../../ui/keyboard/NumberField';
import { PacketForm } from './PacketForm';

/** The form for a thunder packet. Members whose share ends with its digit pay the sender. */
export const ThunderPacket = ({ conversation }: { readonly conversation: Conversation }) => {
  const [digit, setDigit] = useState('');
  return (
    <PacketForm
      conversation={conversation}
      details={digit === '' ? undefined : { thunderNum: Number(digit) }}
      kind="thunder"
    >
      <NumberField
        hint="请输入0~9雷数"
        label="雷数"
        maxLength={1}
        onChange={setDigit}
        refusal="请输入0~9雷数"
        value={digit}
      />
    </PacketForm>
  );
};
