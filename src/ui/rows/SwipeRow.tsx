import { type MouseEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import styles from './SwipeRow.module.css';

interface Props {
  /** The caption of the button, such as "删除". */
  readonly action: string;
  readonly onAction: () => void;
  readonly children: ReactNode;
}

/** Milliseconds after the action in which rows ignore taps. The second tap of a double tap would open the next row. */
const QUICK = 400;
let lastAction = Number.NEGATIVE_INFINITY;

/** A row that reveals a red button when swiped to the left. Any other touch hides it again. */
export const SwipeRow = ({ action, onAction, children }: Props) => {
  const row = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    if (!isOpen) return;
    const close = ({ target }: Event) => {
      if (target instanceof Node && button.current?.contains(target)) return;
      row.current?.scrollTo({ left: 0, behavior: 'smooth' });
    };
    addEventListener('pointerdown', close);
    return () => removeEventListener('pointerdown', close);
  }, [isOpen]);

  const act = () => {
    lastAction = performance.now();
    onAction();
  };

  /** The tap that hides the button has no other effect. */
  const holdBack = (event: MouseEvent) => {
    if (!isOpen && performance.now() - lastAction > QUICK) return;
    event.preventDefault();
    event.stopPropagation();
  };

  return (
    <div
      className={styles.row}
      onScroll={({ currentTarget }) => setIsOpen(currentTarget.scrollLeft > 0)}
      ref={row}
    >
      <div className={styles.content} onClickCapture={holdBack}>
        {children}
      </div>
      <button className={styles.action} onClick={act} ref={button} type="button">
        {action}
      </button>
    </div>
  );
};
