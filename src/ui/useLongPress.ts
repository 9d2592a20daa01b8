import { type MouseEvent, type TouchEvent, useEffect, useRef } from 'react';

/** In milliseconds, as on most phones. */
const holdTime = 500;
/** A finger that moves further, in CSS pixels, is scrolling. */
const slack = 10;

/** Prevents the phone's own reactions to a long press: selecting text and menus for links and pictures. */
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
 * Returns the props of an element that reacts to a long press or a right click. Most phones send a contextmenu event for
 * a long press. iPhones send none, so a timer measures the press too.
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
      // Otherwise the press would also be a tap.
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
