import { type ReactNode, useEffect, useRef } from 'react';
import { Icon } from '../Icon';
import { iconBackspace, iconHideKeyboard } from '../icons/betting';
import styles from './NumberKeyboard.module.css';

interface Props {
  /** The page's body or the open dialog that the keyboard is drawn in. */
  readonly host: HTMLElement;
  readonly motion: 'in' | 'out' | 'none';
  readonly caption: string;
  /** Has a point in the place of the key that hides the keyboard, as "完成" does too. */
  readonly hasPoint: boolean;
  /** Also told the point. */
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
 * Types when the finger comes down: with two thumbs the next key is often touched before the last one is let go, and
 * browsers make no click of that. A screen reader's click comes without a finger.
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

/** The client's own digit pad, at the lower edge of the screen. `--keyboard` tells its host the height it covers. */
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

  // A frame later, so that the tap which opened the keyboard ends on what it began on.
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      host.style.setProperty('--keyboard', `${pad.current?.offsetHeight ?? 0}px`);
      document.activeElement?.scrollIntoView({ block: 'nearest' });
    });
    return () => {
      cancelAnimationFrame(frame);
      // The next field's keyboard can have come while this one was leaving.
      if (!host.querySelector(`:scope > .${styles.pad}`)) host.style.removeProperty('--keyboard');
    };
  }, [host]);

  return (
    <fieldset
      ref={pad}
      aria-label="数字键盘"
      className={styles.pad}
      data-motion={motion}
      disabled={motion === 'out'}
      // The field keeps the focus while keys are pressed.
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
  );
};
