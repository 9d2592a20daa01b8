import { type TouchEvent, useRef } from 'react';

type Axis = 'x' | 'y';

/** How far the finger has moved since it came down, in CSS pixels. */
export interface Way {
  readonly x: number;
  readonly y: number;
}

interface Reactions {
  readonly canStart?: (element: HTMLElement) => boolean;
  /** Called when the finger comes down. */
  readonly onStart?: () => void;
  readonly onMove?: (way: Way, element: HTMLElement) => void;
  /** Called when the finger lifts. `way` is undefined if it hasn't dragged the element or the touch was cancelled. */
  readonly onEnd: (way: Way | undefined, element: HTMLElement) => void;
}

/** A shorter movement is a tap. */
const SLACK = 8;

const across = { x: 'y', y: 'x' } as const;

/** The touches that an inner element follows along each axis. */
const taken = { x: new WeakSet<Event>(), y: new WeakSet<Event>() };

const isScrolled = (element: Element, axis: Axis) =>
  axis === 'y'
    ? element.scrollTop > 0
    : element.scrollWidth > element.clientWidth + 1 &&
      /auto|scroll/.test(getComputedStyle(element).overflowX);

/** Whether the browser scrolls something between the finger and the element along the axis. */
const isInScroller = (target: Element, element: Element, axis: Axis): boolean =>
  target !== element &&
  (isScrolled(target, axis) ||
    (target.parentElement !== null && isInScroller(target.parentElement, element, axis)));

/** React also delivers touches from portals, which lie elsewhere on the screen. */
const isFree = ({ target, currentTarget, nativeEvent }: TouchEvent<HTMLElement>, axis: Axis) =>
  target instanceof Element &&
  currentTarget.contains(target) &&
  !taken[axis].has(nativeEvent) &&
  !isInScroller(target, currentTarget, axis);

/** Follows a finger that drags an element along an axis, unless something inside the element handles the touch. */
export const useTouchDrag = (axis: Axis, { canStart, onStart, onMove, onEnd }: Reactions) => {
  const drag = useRef<{ readonly from: Way; readonly isMoving: boolean }>(undefined);

  const end = (element: HTMLElement, way?: Way) => {
    if (!drag.current) return;
    const { isMoving } = drag.current;
    drag.current = undefined;
    onEnd(isMoving ? way : undefined, element);
  };

  const readWay = ({ changedTouches }: TouchEvent): Way | undefined => {
    const touch = changedTouches[0];
    const { from } = drag.current ?? {};
    return touch && from && { x: touch.clientX - from.x, y: touch.clientY - from.y };
  };

  return {
    onTouchStart(event: TouchEvent<HTMLElement>) {
      const { currentTarget, touches, nativeEvent } = event;
      const touch = touches[0];
      end(currentTarget);
      if (!touch || touches.length > 1 || !isFree(event, axis)) return;
      if (canStart && !canStart(currentTarget)) return;
      taken[axis].add(nativeEvent);
      drag.current = { from: { x: touch.clientX, y: touch.clientY }, isMoving: false };
      onStart?.();
    },

    onTouchMove(event: TouchEvent<HTMLElement>) {
      const way = readWay(event);
      if (!way || !drag.current) return;
      if (!drag.current.isMoving) {
        const along = Math.abs(way[axis]);
        const aside = Math.abs(way[across[axis]]);
        if (Math.max(along, aside) < SLACK) return;
        if (aside > along) {
          end(event.currentTarget);
          return;
        }
        drag.current = { ...drag.current, isMoving: true };
      }
      onMove?.(way, event.currentTarget);
    },

    onTouchEnd(event: TouchEvent<HTMLElement>) {
      end(event.currentTarget, readWay(event));
    },

    onTouchCancel(event: TouchEvent<HTMLElement>) {
      end(event.currentTarget);
    },
  };
};
