// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { mount } from '../../testing/mount';
import { SwipeRow } from './SwipeRow';

it("doesn't open the next row with the second tap of a double tap on the button", async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const open = vi.fn();
  const remove = vi.fn();
  const { place } = await mount(
    <SwipeRow action="删除" onAction={remove}>
      <button onClick={open} type="button">
        沈雨
      </button>
    </SwipeRow>,
  );
  const [row, button] = place.querySelectorAll('button');
  button?.click();
  row?.click();
  expect([remove, open].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  vi.advanceTimersByTime(1000);
  row?.click();
  expect(open).toHaveBeenCalledOnce();
});
