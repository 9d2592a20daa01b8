import { type MouseEvent, type TouchEvent, useEffect, useRef } from 'react';

/** After this time phones themselves take a press for a long one. */
const holdTime = 500;
/** How far a finger strays, in CSS pixels, before it means to scroll. */
const slack = 10;

/** Without these the phone selects the text under the finger, or shows what it can do with a link or a picture. */
const style = {
  userSelect: 'none',
  WebkitUserSelect: 'none',
  WebkitTouchCallout: 'none',
} as const;

interface Press {
  readonly x: number;
  readonly y: number;
  readonly timer: number;
  isAnswered: boolean;
}

/**
 * Gives what an element takes to answer a long press or a right click. Most phones tell of a long press as of a right
 * click; iPhones tell nothing, so the press is timed as well.
 */
export const useLongPress = (onLongPress: (pressed: HTMLElement) => void) => {
  const press = useRef<Press>(undefined);

  const forget = () => {
    clearTimeout(press.current?.timer);
    press.current = undefined;
  };
  useEffect(() => () => clearTimeout(press.current?.timer), []);

  const answer = (pressed: HTMLElement) => {
    if (press.current?.isAnswered) return;
    if (press.current) press.current.isAnswered = true;
    onLongPress(pressed);
  };

  return {
    style,
    onTouchStart({ touches, currentTarget }: TouchEvent<HTMLElement>) {
      forget();
      const finger = touches[0];
      if (!finger || touches.length > 1) return;
      press.current = {
        x: finger.clientX,
        y: finger.clientY,
        timer: window.setTimeout(() => answer(currentTarget), holdTime),
        isAnswered: false,
      };
    },
    onTouchMove({ touches }: TouchEvent) {
      const finger = touches[0];
      if (!finger || !press.current || press.current.isAnswered) return;
      const { x, y } = press.current;
      if (Math.hypot(finger.clientX - x, finger.clientY - y) > slack) forget();
    },
    onTouchEnd(event: TouchEvent) {
      // Else the same press would count as a tap too.
      if (press.current?.isAnswered) event.preventDefault();
      forget();
    },
    onTouchCancel: forget,
    onContextMenu(event: MouseEvent<HTMLElement>) {
      event.preventDefault();
      answer(event.currentTarget);
    },
  };
};
