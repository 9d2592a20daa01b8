import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useIsSeen } from '../page/Kept';
import styles from './Swiper.module.css';
import { useStillness } from './useStillness';
import { useTouchDrag } from './useTouchDrag';

interface Props {
  readonly children: readonly ReactNode[];
  /** The look of the page marks. */
  readonly indicator?: 'bars' | 'dots';
  /** The time between two automatic changes, in milliseconds. */
  readonly interval?: number;
  /** The duration of a change, in milliseconds. */
  readonly speed?: number;
}

interface Position {
  readonly page: number;
  /** The offset in pages. Below 0 the next page slides in, above 0 the previous one. */
  readonly shift: number;
  readonly isGliding: boolean;
  /** With two pages, the side of the other one. */
  readonly side: 'before' | 'after';
}

const start: Position = { page: 0, shift: 0, isGliding: false, side: 'after' };

const wrap = (page: number, count: number) => ((page % count) + count) % count;

/** A carousel that advances automatically. It positions each page relative to the visible one, so it has no end. */
export const Swiper = ({ children, indicator = 'bars', interval = 3000, speed = 300 }: Props) => {
  const count = children.length;
  const [position, setPosition] = useState(start);
  const [isHeld, setIsHeld] = useState(false);
  const wasDragged = useRef(false);
  const { shift, isGliding, side } = position;
  const page = Math.min(position.page, count - 1);
  const isStill = useStillness();
  const isSeen = useIsSeen();
  const isMoving = count > 1 && !isStill && !isHeld;

  useEffect(() => {
    if (!isMoving) return;
    const timer = setInterval(
      () => setPosition(({ page: from }) => ({ ...start, page: from, shift: -1, isGliding: true })),
      interval,
    );
    return () => clearInterval(timer);
  }, [isMoving, interval]);

  useEffect(() => {
    if (!position.isGliding || !isSeen) return;
    const timer = setTimeout(
      () => setPosition((now) => ({ ...start, page: wrap(now.page - now.shift, count) })),
      speed,
    );
    return () => clearTimeout(timer);
  }, [position, count, speed, isSeen]);

  const handlers = useTouchDrag('x', {
    canStart: () => count > 1,
    onStart() {
      wasDragged.current = false;
      setIsHeld(true);
    },
    onMove({ x }, { clientWidth }) {
      if (isGliding) return;
      wasDragged.current = true;
      const side = x > 0 ? 'before' : 'after';
      const moved = Math.max(-1, Math.min(x / clientWidth, 1));
      setPosition({ page, shift: moved, isGliding: false, side });
    },
    onEnd() {
      setIsHeld(false);
      if (isGliding || shift === 0) return;
      const isFarEnough = Math.abs(shift) > 0.15;
      setPosition({ ...position, shift: isFarEnough ? Math.sign(shift) : 0, isGliding: true });
    },
  });

  const marked = isGliding ? wrap(page - shift, count) : page;
  return (
    <div
      className={styles.swiper}
      onClickCapture={(event) => {
        if (wasDragged.current) event.stopPropagation();
      }}
      {...handlers}
    >
      <div
        className={styles.row}
        style={{
          transform: `translateX(${shift * 100}%)`,
          transitionDuration: isGliding && !isStill ? `${speed}ms` : '0ms',
        }}
      >
        {children.map((child, index) => {
          const place = wrap(index - page, count);
          const isBefore = place > 0 && place === count - 1 && (count > 2 || side === 'before');
          const left = isBefore ? -1 : place;
          return (
            <div
              className={styles.page}
              hidden={Math.abs(left) > 1}
              inert={index !== marked}
              // biome-ignore lint/suspicious/noArrayIndexKey: pages are identified by their place.
              key={index}
              style={{ left: `${left * 100}%` }}
            >
              {child}
            </div>
          );
        })}
      </div>
      {count > 1 && (
        <div className={`${styles.marks} ${styles[indicator]}`}>
          {children.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: marks are identified by their place.
            <i className={index === marked ? styles.current : undefined} key={index} />
          ))}
        </div>
      )}
    </div>
  );
};
