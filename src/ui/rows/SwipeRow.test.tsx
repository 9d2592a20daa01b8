// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { SwipeRow } from './SwipeRow';

it('does not open the next row with the second of two quick taps on the button', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers({ toFake: ['performance'] });
  const place = document.createElement('div');
  const open = vi.fn();
  const remove = vi.fn();
  await act(async () =>
    createRoot(place).render(
      <SwipeRow action="删除" onAction={remove}>
        <button onClick={open} type="button">
          沈雨
        </button>
      </SwipeRow>,
    ),
  );
  const [row, button] = place.querySelectorAll('button');
  button?.click();
  row?.click();
  expect([remove, open].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  vi.advanceTimersByTime(1000);
  row?.click();
  expect(open).toHaveBeenCalledOnce();
});
