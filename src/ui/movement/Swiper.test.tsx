// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, it, vi } from 'vitest';
import { Kept } from '../page/Kept';
import { Swiper } from './Swiper';

const setStillness = (matches: boolean) =>
  vi.stubGlobal('matchMedia', () => ({
    matches,
    addEventListener: () => undefined,
    removeEventListener: () => undefined,
  }));

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  setStillness(false);
});

const openSwiper = (count: number) => {
  const box = document.createElement('div');
  const root = createRoot(box);
  const pages = Array.from({ length: count }, (_, index) => <p key={String(index)}>{index + 1}</p>);
  const draw = (isCovered = false) =>
    act(() =>
      root.render(
        <Kept isSeen={!isCovered}>
          <Swiper>{pages}</Swiper>
        </Kept>,
      ),
    );
  draw();
  return {
    draw,
    /** The only page that isn't inert. */
    present: () => box.querySelector(':not([inert]) > p')?.textContent,
    wait: (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds)),
    touch: (type: 'touchstart' | 'touchend') => {
      const touches = [{ clientX: 9, clientY: 9 }];
      const event = Object.assign(new Event(type, { bubbles: true }), {
        touches,
        changedTouches: touches,
      });
      act(() => box.querySelector('p')?.dispatchEvent(event));
    },
  };
};

it('advances every three seconds, and waits as long after a touch', () => {
  const { present, wait, touch } = openSwiper(3);
  const seen = [1, 2, 3, 4].map(() => {
    wait(3000);
    return present();
  });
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

it('pauses while its page is covered', () => {
  const { draw, present, wait } = openSwiper(2);
  wait(3100);
  draw(true);
  expect(vi.getTimerCount()).toBe(0);
  wait(9000);
  draw();
  expect(present()).toBe('2');
  wait(3300);
  expect(present()).toBe('1');
});

it.each([
  { count: 1, isStill: false },
  { count: 3, isStill: true },
])("doesn't move with $count pages and reduced motion: $isStill", ({ count, isStill }) => {
  setStillness(isStill);
  const { present, wait } = openSwiper(count);
  wait(9000);
  expect(present()).toBe('1');
});
