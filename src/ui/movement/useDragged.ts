import { type PointerEvent, useRef, useState } from 'react';

interface Place {
  readonly x: number;
  readonly y: number;
}

const clamp = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), Math.max(least, most));

/** Holds the place of something that floats over the page and can be dragged, but not out of reach. */
export const useDragged = (start: () => Place) => {
  const [place, setPlace] = useState(start);
  const last = useRef<Place>(undefined);
  const hasMoved = useRef(false);

  const move = (event: PointerEvent) => {
    if (!last.current) return;
    const x = event.clientX - last.current.x;
    const y = event.clientY - last.current.y;
    if (!hasMoved.current && Math.hypot(x, y) < 6) return;
    hasMoved.current = true;
    last.current = { x: event.clientX, y: event.clientY };
    // Lengths of the 1080 by 1920 drawing.
    const unitX = Math.min(innerWidth, 540) / 1080;
    const unitY = innerHeight / 1920;
    setPlace((present) => ({
      x: clamp(present.x + x, -350 * unitX, 580 * unitX),
      y: clamp(present.y + y, 5, 1390 * unitY),
    }));
  };

  return {
    place,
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
