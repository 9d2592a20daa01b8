import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import styles from './Toast.module.css';

interface Props {
  readonly text: string;
  readonly isError: boolean;
  readonly duration: number;
  /** When the toast was first shown. It mounts again when a dialog opens or closes under it. */
  readonly startTime: CSSNumberish | null;
}

/** Reports whether the focused control is where toasts usually appear. */
const isMiddleTaken = () => {
  const control = document.activeElement?.closest('button, a, input');
  if (!control) return false;
  const { top, bottom } = control.getBoundingClientRect();
  return bottom > 0.4 * innerHeight && top < 0.6 * innerHeight;
};

/** Never covers the control that was just pressed, nor the field that the next page focuses. */
export const Toast = ({ text, isError, duration, startTime }: Props) => {
  const toast = useRef<HTMLDivElement>(null);
  const [isHigh, setIsHigh] = useState(isMiddleTaken);

  useEffect(() => {
    const giveWay = () => isMiddleTaken() && setIsHigh(true);
    document.addEventListener('focusin', giveWay);
    return () => document.removeEventListener('focusin', giveWay);
  }, []);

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
