import type { ChatMessage } from '../../../domain/chat/ChatMessage';
import { ChatTransferMoney } from '../../../domain/chat/ChatTransferMoney';
import { RedPacketInfo } from '../../../domain/chat/RedPacketInfo';
import { type Json, parseJson } from '../../../domain/json/parseJson';
import { asMap } from '../../../domain/json/read';
import { shorten } from '../../../domain/text/shorten';
import { Sticker } from '../../../ui/chat/Sticker';
import { findSticker } from '../../../ui/chat/stickers';
import type { Sender } from './describeSender';
import { PictureContent } from './PictureContent';
import { RedPacketCard } from './RedPacketCard';
import { ShareOrderCard } from './ShareOrderCard';
import styles from './ShowMessageContent.module.css';
import { TransferCard } from './TransferCard';

/** The text comes from other clients and may be malformed. */
const readSafely = <T,>(content: string, read: (json: Json) => T): T | undefined => {
  try {
    return read(parseJson(content));
  } catch {
    return undefined;
  }
};

/** A few phone screens of text. "复制" still copies all of it. */
const MOST_SHOWN = 5000;

interface Props {
  readonly message: ChatMessage;
  readonly sender: Sender;
  /** The ids of this conversation's red packets that are used up. */
  readonly endedPackets: readonly string[];
}

/** The content of a message. Unknown kinds are shown as text. */
export const ShowMessageContent = ({ message, sender, endedPackets }: Props) => {
  const { uuid = '', messageType, messageContent = '' } = message;
  if (messageType === 'image') return <PictureContent path={messageContent} />;
  if (messageType === 'gif' && findSticker(messageContent))
    return (
      <div className={styles.sticker}>
        <Sticker name={messageContent} />
      </div>
    );
  if (messageType === 'shareOrder') {
    const order = readSafely(messageContent, (json) => asMap(json));
    if (order) return <ShareOrderCard order={order} />;
  }
  if (messageType === 'redPacket') {
    const packet = readSafely(messageContent, RedPacketInfo.fromJson);
    const hasEnded = packet !== undefined && endedPackets.includes(packet.id);
    if (packet) return <RedPacketCard {...{ uuid, packet, sender, hasEnded }} />;
  }
  if (messageType === 'transferMoney') {
    const transfer = readSafely(messageContent, ChatTransferMoney.fromJson);
    if (transfer) return <TransferCard transfer={transfer} uuid={uuid} />;
  }
  const isUnreadable = ['gif', 'shareOrder', 'redPacket', 'transferMoney'].includes(
    messageType ?? '',
  );
  return (
    <p className={styles.text}>
      {isUnreadable ? '[消息无法显示]' : shorten(messageContent, MOST_SHOWN)}
    </p>
  );
};
