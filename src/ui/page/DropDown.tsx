import { type ReactNode, use, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { goBack, openLayer } from '../../navigation/layers';
import styles from './DropDown.module.css';
import { PageFrameContext } from './PageFrameContext';

interface Props {
  /** Covers all between the title bar and the footer, not just the upper right corner. */
  readonly isWide?: boolean;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/**
 * What hangs from a page's title bar as long as it is drawn. The page below rests and the focus moves here until then;
 * the title bar and the footer stay in use. The way back, Escape and a tap beside it close it.
 */
export const DropDown = ({ isWide = false, onClose, children }: Props) => {
  const frame = use(PageFrameContext);
  const room = useRef<HTMLElement>(null);
  const close = useEffectEvent(onClose);
  useEffect(() => openLayer(() => close()), []);

  useLayoutEffect(() => {
    const below = frame?.querySelector<HTMLElement>(':scope > main');
    if (!frame || !below) return;
    const opener = document.activeElement;
    const leave = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') goBack();
    };
    below.inert = true;
    room.current?.focus();
    frame.addEventListener('keydown', leave);
    return () => {
      frame.removeEventListener('keydown', leave);
      below.inert = false;
      const hadFocus = room.current?.contains(document.activeElement);
      if (hadFocus && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [frame]);

  if (!frame) return null;
  return createPortal(
    <nav ref={room} tabIndex={-1} className={`${styles.room} ${isWide ? styles.wide : ''}`}>
      {!isWide && (
        <button
          type="button"
          tabIndex={-1}
          aria-label="关闭"
          className={styles.beside}
          onClick={onClose}
        />
      )}
      <div className={styles.content}>{children}</div>
    </nav>,
    frame,
  );
};
