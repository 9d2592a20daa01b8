/*
 * Collects the number of shares for a cattle packet and passes it to PacketForm, which gets no
 * details until the number is usable. The configured range appears in the field's hint and
 * refusal.
 */
import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { useAppState } from '../../../store/useAppState';
import styles from './Forms.module.css';
import { PacketForm } from './PacketForm';
import { QuantityField } from './QuantityField';

/** The form for a cattle packet. Each share is a hand of cards, played against the sender's. */
export const CattlePacket = ({ conversation }: { readonly conversation: Conversation }) => {
  const { minCattleQuantity, maxCattleQuantity } = useAppState((state) => state.redPacketConfig);
  const [count, setCount] = useState('');
  // An empty field becomes 0, so it and "1" give no details, while "5" gives a quantity of 5.
  const quantity = Number(count);
  return (
    <>
      <PacketForm
        conversation={conversation}
        details={quantity >= 2 ? { quantity } : undefined}
        kind="cattle"
      >
        <QuantityField
          hint={`${minCattleQuantity} - ${maxCattleQuantity}`}
          onChange={setCount}
          refusal={`请输入${minCattleQuantity} - ${maxCattleQuantity}的红包数`}
          value={count}
        />
      </PacketForm>
      <p className={styles.note}>牛牛红包不结算所抢金额，只结算红包金额</p>
    </>
  );
};
