import { type MouseEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import styles from './SwipeRow.module.css';

interface Props {
  /** What can be done to the row, such as "删除". */
  readonly action: string;
  readonly onAction: () => void;
  readonly children: ReactNode;
}

/** The second of two quick taps on the button falls on the row that has come in its place. */
const QUICK = 400;
let lastAction = Number.NEGATIVE_INFINITY;

/** A row that shows a red button when it is swiped to the left. Any other touch closes it again. */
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
    lastAction = Date.now();
    onAction();
  };

  /** The tap that closes the row does nothing else. */
  const holdBack = (event: MouseEvent) => {
    if (!isOpen && Math.abs(Date.now() - lastAction) > QUICK) return;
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
