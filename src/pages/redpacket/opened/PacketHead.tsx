import type { ReactNode } from 'react';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { Icon } from '../../../ui/Icon';
import { iconClose } from '../../../ui/icons/common';
import { BottonClipper } from '../../../ui/shapes/BottonClipper';
import styles from './Opened.module.css';

interface Props {
  readonly avatar: string;
  /** A button at the end of the flap. */
  readonly end?: ReactNode;
}

/** The flap of a red packet, with its sender's picture on it. */
export const PacketHead = ({ avatar, end }: Props) => {
  const close = useCloseDialog();
  return (
    <header className={styles.head}>
      <BottonClipper curveHeight={70}>
        <div className={styles.flap}>
          <button aria-label="关闭" onClick={close} type="button">
            <Icon path={iconClose} size={66} />
          </button>
          {end}
        </div>
      </BottonClipper>
      <div className={styles.sender}>
        <ChatAvatar name={avatar} size={150} />
      </div>
    </header>
  );
};
