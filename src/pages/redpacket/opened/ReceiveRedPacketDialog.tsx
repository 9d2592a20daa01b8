import { useState } from 'react';
import { findPacketKind } from '../../../domain/chat/findPacketKind';
import styles from './Opened.module.css';
import { PacketHead } from './PacketHead';
import type { PacketMessage } from './PacketMessage';

/** How long the button turns. Closing the dialog meanwhile leaves the packet unopened. */
const TURN_MS = 500;

interface Props {
  readonly message: PacketMessage;
  readonly onOpen: () => void;
}

/** The content of a dialog with a red packet that can still be opened. */
export const ReceiveRedPacketDialog = ({ message, onOpen }: Props) => {
  const { packet, avatar, nickName } = message;
  const [isTurning, setIsTurning] = useState(false);
  const open = () => {
    if (isTurning) return;
    setIsTurning(true);
    setTimeout(onOpen, TURN_MS);
  };
  return (
    <>
      <PacketHead avatar={avatar} />
      <div className={styles.summary}>
        {nickName && <h2>{nickName}</h2>}
        <p>发了一个{findPacketKind(packet).name}，金额随机</p>
        <p className={styles.wish}>恭喜发财，大吉大利</p>
        <button
          className={isTurning ? `${styles.open} ${styles.turning}` : styles.open}
          onClick={open}
          type="button"
        >
          開
        </button>
      </div>
    </>
  );
};
