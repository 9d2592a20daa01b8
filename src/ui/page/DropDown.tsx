import { type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { Backdrop } from './Backdrop';
import styles from './DropDown.module.css';
import { PageFrameContext } from './PageFrameContext';
import { useLayer } from './useLayer';

interface Props {
  /** Covers the whole content of the page instead of the upper right corner. */
  readonly isWide?: boolean;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/**
 * An open menu below the title bar. It takes the focus and makes the content of the page inert, but not the title bar
 * and the footer. The back key, Escape and a tap beside it close it.
 */
export const DropDown = ({ isWide = false, onClose, children }: Props) => {
  // Already set, because menus open only after their page has rendered.
  const { current: frame } = use(PageFrameContext);
  const room = useRef<HTMLElement>(null);
  useLayer(true, onClose);

  useLayoutEffect(() => {
    const below = frame?.querySelector<HTMLElement>(':scope > main');
    if (!frame || !below) return;
    const opener = document.activeElement;
    below.inert = true;
    room.current?.focus();
    return () => {
      below.inert = false;
      const hadFocus = room.current?.contains(document.activeElement);
      if (hadFocus && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [frame]);

  if (!frame) return null;
  return createPortal(
    <nav ref={room} tabIndex={-1} className={`${styles.room} ${isWide ? styles.wide : ''}`}>
      {!isWide && <Backdrop onPress={onClose} />}
      <div className={styles.content}>{children}</div>
    </nav>,
    frame,
  );
};
