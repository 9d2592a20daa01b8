import { type PointerEvent, useRef, useState, useSyncExternalStore } from 'react';

interface Place {
  readonly x: number;
  readonly y: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The range of positions in each direction. */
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
 * Returns the position of an element that can be dragged within limits, which follow the size of the screen. `onDrop`
 * gets the position after each drag.
 */
export const useDragged = (
  start: () => Place,
  findLimits: (screen: Size) => DragLimits,
  onDrop?: (place: Place) => void,
) => {
  const [wanted, setWanted] = useState(start);
  /** Ahead of `wanted` until the next render. */
  const latest = useRef(wanted);
  const width = useSyncExternalStore(followSize, () => document.documentElement.clientWidth);
  const height = useSyncExternalStore(followSize, () => document.documentElement.clientHeight);
  const limits = findLimits({ width, height });
  const hold = ({ x, y }: Place): Place => ({ x: clamp(x, limits.x), y: clamp(y, limits.y) });
  /** Where the pointer was last, while it is down. */
  const pointer = useRef<Place>(undefined);
  const hasMoved = useRef(false);

  const move = (event: PointerEvent) => {
    if (!pointer.current) return;
    const x = event.clientX - pointer.current.x;
    const y = event.clientY - pointer.current.y;
    if (!hasMoved.current && Math.hypot(x, y) < 6) return;
    hasMoved.current = true;
    // Otherwise the drag ends when a fast mouse leaves the element or enters a web frame.
    event.currentTarget.setPointerCapture(event.pointerId);
    pointer.current = { x: event.clientX, y: event.clientY };
    const present = hold(latest.current);
    latest.current = hold({ x: present.x + x, y: present.y + y });
    setWanted(latest.current);
  };

  return {
    place: hold(wanted),
    isAtRight: wanted.x >= limits.x[1],
    handlers: {
      onPointerDown(event: PointerEvent) {
        pointer.current = { x: event.clientX, y: event.clientY };
        hasMoved.current = false;
      },
      onPointerMove: move,
      onPointerUp() {
        pointer.current = undefined;
        if (hasMoved.current) onDrop?.(latest.current);
      },
      onPointerCancel() {
        pointer.current = undefined;
      },
      /** Swallows the click that browsers send after a drag. */
      onClickCapture(event: { stopPropagation(): void }) {
        if (hasMoved.current) event.stopPropagation();
        hasMoved.current = false;
      },
    },
  };
};
