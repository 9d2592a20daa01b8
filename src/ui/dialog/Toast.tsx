import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import styles from './Toast.module.css';

interface Props {
  readonly text: string;
  readonly isError: boolean;
  readonly duration: number;
  /** When the toast was first shown. It mounts again when a dialog opens or closes below it. */
  readonly startTime: CSSNumberish | null;
}

/** The possible positions, as shares of the height above the keyboard. */
const places = [0.5, 0.25, 0.75];

/** Returns the first place that doesn't cover the focused control. */
const choosePlace = (present = 0.5) => {
  const control = document.activeElement?.closest('button, a, input, textarea');
  if (!control) return present;
  const { top, bottom } = control.getBoundingClientRect();
  const isFree = (place: number) =>
    bottom < (place - 0.1) * innerHeight || top > (place + 0.1) * innerHeight;
  return [present, ...places].find(isFree) ?? present;
};

/** A short message. It covers neither the control that was just pressed nor the field that the next page focuses. */
export const Toast = ({ text, isError, duration, startTime }: Props) => {
  const toast = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState(choosePlace);

  useEffect(() => {
    const giveWay = () => setPlace(choosePlace);
    document.addEventListener('focusin', giveWay);
    // The phone's keyboard shrinks the page.
    addEventListener('resize', giveWay);
    return () => {
      document.removeEventListener('focusin', giveWay);
      removeEventListener('resize', giveWay);
    };
  }, []);

  useLayoutEffect(() => {
    for (const animation of toast.current?.getAnimations() ?? []) animation.startTime = startTime;
  }, [startTime]);

  return (
    <div
      ref={toast}
      role="alert"
      className={`${styles.toast} ${isError ? styles.error : ''}`}
      style={{
        top: `calc((100% - var(--keyboard, 0px)) * ${place})`,
        animationDuration: `${duration}ms`,
      }}
    >
      {text}
    </div>
  );
};
