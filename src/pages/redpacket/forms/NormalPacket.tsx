/*
 * Collects the share count, remark and lifetime of a normal packet and hands them to PacketForm,
 * which adds the money and sends it. The details stay undefined until the count is at least 1, and
 * that keeps the submit button disabled.
 */
import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { ChoiceField } from './ChoiceField';
import { PacketForm } from './PacketForm';
import { QuantityField } from './QuantityField';

const remarks = ['福利红包', '整点红包', '大神红包', '节日红包', '鸿运红包', '拼手气红包'];

/** The lifetimes on offer, in minutes. */
const lifetimes = new Map([
  ['5分钟', 5],
  ['10分钟', 10],
  ['15分钟', 15],
  ['30分钟', 30],
  ['1小时', 60],
  ['2小时', 120],
  ['3小时', 180],
  ['6小时', 360],
  ['12小时', 720],
  ['24小时', 1440],
]);

/** The form for a gift to a friend or, in a group, to the first who open it. */
export const NormalPacket = ({ conversation }: { readonly conversation: Conversation }) => {
  const isForFriend = conversation.relationType === 'friend';
  // A friend's packet has one share and no count field, so this stays at 1. In a group it starts
  // empty, which Number turns into 0, and the form is incomplete.
  const [count, setCount] = useState(isForFriend ? '1' : '');
  const [remark, setRemark] = useState('福利红包');
  const [lifetime, setLifetime] = useState('30分钟');
  const quantity = Number(count);
  // Minutes become seconds: the initial 30分钟 gives 30 * 60 = 1800.
  const expireTimeSecond = (lifetimes.get(lifetime) ?? 30) * 60;
  return (
    <PacketForm
      conversation={conversation}
      details={quantity >= 1 ? { quantity, remark, expireTimeSecond } : undefined}
      kind="normal"
    >
      {!isForFriend && (
        <QuantityField
          hint="填写个数"
          onChange={setCount}
          refusal="填写正确的红包个数"
          value={count}
        />
      )}
      <ChoiceField choices={remarks} chosen={remark} name="红包留言" onChoose={setRemark} />
      <ChoiceField
        choices={[...lifetimes.keys()]}
        chosen={lifetime}
        hasLabel
        name="领取时间"
        onChoose={setLifetime}
      />
    </PacketForm>
  );
};
