import { type PointerEvent, useRef, useState, useSyncExternalStore } from 'react';

interface Place {
  readonly x: number;
  readonly y: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** From the first to the last place that something can have, in each direction. */
export interface DragLimits {
  readonly x: readonly [least: number, most: number];
  readonly y: readonly [least: number, most: number];
}

const followSize = (listener: () => void) => {
  addEventListener('resize', listener);
  return () => removeEventListener('resize', listener);
};

const clamp = (value: number, [least, most]: readonly [number, number]) =>
  Math.min(Math.max(value, least), Math.max(least, most));

/**
 * Holds the place of something that floats over the page and can be dragged, but not out of reach, also when the screen
 * turns or the thing itself grows.
 */
export const useDragged = (start: () => Place, findLimits: (screen: Size) => DragLimits) => {
  const [wanted, setWanted] = useState(start);
  const width = useSyncExternalStore(followSize, () => document.documentElement.clientWidth);
  const height = useSyncExternalStore(followSize, () => document.documentElement.clientHeight);
  const limits = findLimits({ width, height });
  const hold = ({ x, y }: Place): Place => ({ x: clamp(x, limits.x), y: clamp(y, limits.y) });
  const last = useRef<Place>(undefined);
  const hasMoved = useRef(false);

  const move = (event: PointerEvent) => {
    if (!last.current) return;
    const x = event.clientX - last.current.x;
    const y = event.clientY - last.current.y;
    if (!hasMoved.current && Math.hypot(x, y) < 6) return;
    hasMoved.current = true;
    // A mouse is faster than what it drags, and a web frame would keep its movements to itself.
    event.currentTarget.setPointerCapture(event.pointerId);
    last.current = { x: event.clientX, y: event.clientY };
    setWanted((last) => {
      const present = hold(last);
      return hold({ x: present.x + x, y: present.y + y });
    });
  };

  return {
    place: hold(wanted),
    isAtRight: wanted.x >= limits.x[1],
    handlers: {
      onPointerDown(event: PointerEvent) {
        last.current = { x: event.clientX, y: event.clientY };
        hasMoved.current = false;
      },
      onPointerMove: move,
      onPointerUp() {
        last.current = undefined;
      },
      onPointerCancel() {
        last.current = undefined;
      },
      /** The end of a drag isn't a tap on what was dragged. */
      onClickCapture(event: { stopPropagation(): void }) {
        if (hasMoved.current) event.stopPropagation();
        hasMoved.current = false;
      },
    },
  };
};
