// @vitest-environment jsdom
import { act } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mount } from '../../testing/mount';
import { Swiper } from './Swiper';

/**
 * Has to run before the mount, because `useStillness` calls `matchMedia` while rendering.
 */
const setStillness = (matches: boolean) =>
  vi.stubGlobal('matchMedia', () => ({
    matches,
    addEventListener: () => undefined,
    removeEventListener: () => undefined,
  }));

beforeEach(() => {
  vi.useFakeTimers();
  setStillness(false);
});

const openSwiper = async (count: number) => {
  const pages = Array.from({ length: count }, (_, index) => <p key={String(index)}>{index + 1}</p>);
  const { place, render } = await mount(<Swiper>{pages}</Swiper>);
  return {
    show: (isSeen: boolean) => render(<Swiper>{pages}</Swiper>, isSeen),
    /** The only page that isn't inert. */
    present: () => place.querySelector(':not([inert]) > p')?.textContent,
    // React renders the new state when `act` returns, so the timeout that completes a change
    // starts only after the wait in which the change began.
    wait: (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds)),
    // Both events have the same coordinates. The finger holds the carousel without dragging it,
    // and lifting it leaves the page as it is.
    touch: (type: 'touchstart' | 'touchend') => {
      const touches = [{ clientX: 9, clientY: 9 }];
      const event = Object.assign(new Event(type, { bubbles: true }), {
        touches,
        changedTouches: touches,
      });
      act(() => place.querySelector('p')?.dispatchEvent(event));
    },
  };
};

it('advances every three seconds, and waits as long after a touch', async () => {
  const { present, wait, touch } = await openSwiper(3);
  const seen = [1, 2, 3, 4].map(() => {
    wait(3000);
    return present();
  });
  // A page counts as present as soon as it begins to slide in, so the 300 ms of the change don't
  // add to the 3000.
  expect(seen).toEqual(['2', '3', '1', '2']);
  touch('touchstart');
  wait(9000);
  expect(present()).toBe('2');
  touch('touchend');
  wait(2900);
  expect(present()).toBe('2');
  wait(100);
  expect(present()).toBe('3');
});

it('pauses while its page is covered', async () => {
  const { show, present, wait } = await openSwiper(2);
  // The change begins at 3000 ms and is still under way when the page is covered.
  wait(3100);
  await show(false);
  // Being hidden clears both the interval and the timeout of the unfinished change.
  expect(vi.getTimerCount()).toBe(0);
  wait(9000);
  await show(true);
  expect(present()).toBe('2');
  // The unfinished change completes after 300 ms, and the interval, which restarted on showing,
  // fires at 3000 and wraps from the second page to the first.
  wait(3300);
  expect(present()).toBe('1');
});

it.each([
  { count: 1, isStill: false },
  { count: 3, isStill: true },
])(
  "doesn't advance with $count pages, if reduced motion is $isStill",
  async ({ count, isStill }) => {
    setStillness(isStill);
    const { present, wait } = await openSwiper(count);
    wait(9000);
    expect(present()).toBe('1');
  },
);
