import { type ReactNode, useEffect, useRef } from 'react';
import { Icon } from '../Icon';
import { iconBackspace, iconHideKeyboard } from '../icons/betting';
import { TapGuard } from '../TapGuard';
import styles from './NumberKeyboard.module.css';

interface Props {
  /** The element that contains the keyboard: the body or an open dialog. */
  readonly host: HTMLElement;
  readonly motion: 'in' | 'out' | 'none';
  readonly caption: string;
  /** Whether there is a decimal point instead of the key that hides the keyboard. */
  readonly hasPoint: boolean;
  /** Also called for the decimal point. */
  readonly onDigit: (digit: string) => void;
  readonly onDelete: () => void;
  readonly onDone: () => void;
  readonly onGone: () => void;
}

interface KeyProps {
  readonly label?: string;
  readonly onPress: () => void;
  readonly children: ReactNode;
}

/**
 * Types when the finger comes down. With two thumbs, one key is often touched before the other is released, which isn't
 * a click for the browser. Screen readers click without a pointer.
 */
const TypingKey = ({ label, onPress, children }: KeyProps) => {
  const hasTyped = useRef(false);
  return (
    <button
      type="button"
      tabIndex={-1}
      aria-label={label}
      className={label && styles.sideKey}
      onPointerDown={() => {
        hasTyped.current = true;
        onPress();
      }}
      onClick={() => {
        if (!hasTyped.current) onPress();
        hasTyped.current = false;
      }}
    >
      {children}
    </button>
  );
};

/** The client's own digit pad at the lower edge of the screen. Sets `--keyboard` on its host to its height. */
export const NumberKeyboard = ({
  host,
  motion,
  caption,
  hasPoint,
  onDigit,
  onDelete,
  onDone,
  onGone,
}: Props) => {
  const pad = useRef<HTMLFieldSetElement>(null);

  // Waits a frame, so that the tap that opened the keyboard can't hit something that has moved.
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      host.style.setProperty('--keyboard', `${pad.current?.offsetHeight ?? 0}px`);
      document.activeElement?.scrollIntoView({ block: 'nearest' });
    });
    return () => {
      cancelAnimationFrame(frame);
      // The next field's keyboard may already be open.
      if (!host.querySelector(`:scope > .${styles.pad}`)) host.style.removeProperty('--keyboard');
    };
  }, [host]);

  return (
    <>
      <fieldset
        ref={pad}
        aria-label="数字键盘"
        className={styles.pad}
        data-motion={motion}
        disabled={motion === 'out'}
        // Keeps the focus in the field.
        onMouseDown={(event) => event.preventDefault()}
        onAnimationEnd={() => motion === 'out' && onGone()}
      >
        <div className={styles.strip}>
          <span className={styles.caption}>{caption}</span>
          <button type="button" tabIndex={-1} className={styles.done} onClick={onDone}>
            完成
          </button>
        </div>
        <div className={styles.keys}>
          {['1', '2', '3', '4', '5', '6', '7', '8', '9'].map((digit) => (
            <TypingKey key={digit} onPress={() => onDigit(digit)}>
              {digit}
            </TypingKey>
          ))}
          {hasPoint ? (
            <TypingKey onPress={() => onDigit('.')}>.</TypingKey>
          ) : (
            <button
              type="button"
              tabIndex={-1}
              aria-label="收起键盘"
              className={styles.sideKey}
              onClick={onDone}
            >
              <Icon path={iconHideKeyboard} size={84} />
            </button>
          )}
          <TypingKey onPress={() => onDigit('0')}>0</TypingKey>
          <TypingKey label="删除" onPress={onDelete}>
            <Icon path={iconBackspace} size={84} />
          </TypingKey>
        </div>
      </fieldset>
      {motion === 'in' && <TapGuard />}
    </>
  );
};
