import { type ReactNode, useEffect, useRef } from 'react';
import styles from './EndlessStrip.module.css';
import { useStillness } from './useStillness';

interface Props {
  readonly children: ReactNode;
  readonly way: 'left' | 'up';
  /** In pixels per second. */
  readonly speed: number;
}

/** Scrolls its content endlessly. A copy follows the content, and when it reaches the start, the animation repeats. */
export const EndlessStrip = ({ children, way, speed }: Props) => {
  const strip = useRef<HTMLDivElement>(null);
  // The animation's time in milliseconds, kept while the strip is hidden. It starts after a second.
  const time = useRef(-1000);
  const isStill = useStillness();

  useEffect(() => {
    const element = strip.current;
    if (!element || isStill) return;
    let stop = () => {};
    const start = () => {
      const length = way === 'left' ? element.offsetWidth : element.offsetHeight;
      // Hidden.
      if (length === 0) return;
      stop();
      const duration = (length / 2 / speed) * 1000;
      const end = way === 'left' ? 'translateX(-50%)' : 'translateY(-50%)';
      const movement = element.animate(
        { transform: ['none', end] },
        { duration, iterations: Infinity },
      );
      movement.currentTime = time.current;
      stop = () => {
        time.current = Number(movement.currentTime) % duration;
        movement.cancel();
      };
    };
    const observer = new ResizeObserver(start);
    observer.observe(element);
    return () => {
      observer.disconnect();
      stop();
    };
  }, [isStill, way, speed]);

  return (
    <div className={styles.view} data-way={way}>
      <div className={styles.strip} ref={strip}>
        <div>{children}</div>
        <div aria-hidden="true" className={styles.copy}>
          {children}
        </div>
      </div>
    </div>
  );
};
