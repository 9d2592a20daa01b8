// @vitest-environment jsdom
import { act } from 'react';
import { createPortal } from 'react-dom';
import { beforeEach, expect, it, vi } from 'vitest';
import { mount } from '../../testing/mount';
import { PullToRefresh } from '../list/PullToRefresh';
import { Tabs } from '../list/Tabs';
import { Swiper } from './Swiper';

const refresh = vi.fn();

const Content = () => (
  <PullToRefresh isRefreshing={false} onRefresh={refresh}>
    <p id="text" />
    <div style={{ overflowX: 'auto' }}>
      <p id="row" />
    </div>
    <Swiper>{[<p id="banner" key="1" />, <p key="2" />]}</Swiper>
    {createPortal(<p id="keyboard" />, document.body)}
  </PullToRefresh>
);

beforeEach(async () => {
  // With reduced motion the `Swiper` sets no interval, so only the drags can move anything.
  vi.stubGlobal('matchMedia', () => ({
    matches: true,
    addEventListener() {},
    removeEventListener() {},
  }));
  // jsdom has no layout. The row is wider than the space around it.
  vi.spyOn(Element.prototype, 'clientWidth', 'get').mockReturnValue(300);
  vi.spyOn(Element.prototype, 'clientHeight', 'get').mockReturnValue(600);
  vi.spyOn(Element.prototype, 'scrollWidth', 'get').mockImplementation(function (this: Element) {
    return this.querySelector(':scope > #row') ? 900 : 300;
  });
  // The mock is shared by all rows, which expect counts from zero.
  refresh.mockClear();
  const tabs = [
    { value: 'first', label: '一', content: <Content />, isKept: true },
    { value: 'second', label: '二', content: null },
  ];
  await mount(<Tabs tabs={tabs} />);
});

/**
 * Drags from the origin to (x, y) in two equal moves.
 */
const drag = async (selector: string, x: number, y: number) => {
  const send = (type: string, clientX: number, clientY: number) => {
    // `useTouchDrag` counts the fingers in `touches` but measures the way from `changedTouches`,
    // so the event needs both.
    const touches = [{ clientX, clientY }];
    const event = Object.assign(new Event(type, { bubbles: true }), {
      touches,
      changedTouches: touches,
    });
    return act(async () => document.querySelector(selector)?.dispatchEvent(event));
  };
  await send('touchstart', 0, 0);
  // Half the way is already beyond `SLACK` and settles the axis: (10, 75) is a vertical drag,
  // (-75, 10) a horizontal one.
  for (const part of [0.5, 1]) await send('touchmove', x * part, y * part);
  await send('touchend', x, y);
};
const readTab = () => document.querySelector('[aria-selected=true]')?.textContent;

it.each([
  ['#text', '二', 1],
  ['#row', '一', 1],
  ['#banner', '一', 1],
  ['#keyboard', '一', 0],
])('lets a finger on %s drag only what is under it', async (selector, tab, refreshes) => {
  await drag(selector, 20, 150);
  // Touches are claimed per axis, so a vertical drag on the banner still refreshes although the
  // `Swiper` has claimed it along x. The keyboard is a child only in React's tree, not in the DOM,
  // so `isFree` rejects its touches.
  expect([readTab(), refresh.mock.calls.length]).toEqual(['一', refreshes]);
  await drag(selector, -150, 20);
  // Only the plain text lets a horizontal drag reach the tabs: the row lies in a sideways
  // scroller, and the `Swiper` claims the banner's touch first. The refresh count stays the same,
  // since the pull gives up once the finger moves more aside than along its axis.
  expect([readTab(), refresh.mock.calls.length]).toEqual([tab, refreshes]);
});
