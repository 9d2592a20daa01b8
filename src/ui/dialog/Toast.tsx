import { useLayoutEffect, useRef } from 'react';
import styles from './Toast.module.css';

interface Props {
  readonly text: string;
  readonly isHigh: boolean;
  readonly isError: boolean;
  readonly duration: number;
  /** When the toast was first shown: a dialog that opens or closes under it draws it anew. */
  readonly startTime: CSSNumberish | null;
}

export const Toast = ({ text, isHigh, isError, duration, startTime }: Props) => {
  const toast = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    for (const animation of toast.current?.getAnimations() ?? []) animation.startTime = startTime;
  }, [startTime]);

  return (
    <div
      ref={toast}
      role="alert"
      className={`${styles.toast} ${isHigh ? styles.high : ''} ${isError ? styles.error : ''}`}
      style={{ animationDuration: `${duration}ms` }}
    >
      {text}
    </div>
  );
};
