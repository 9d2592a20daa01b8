// @vitest-environment jsdom
import { act, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it } from 'vitest';
import { Tabs } from './Tabs';

const Counter = () => {
  const [count, setCount] = useState(0);
  return (
    <button onClick={() => setCount(count + 1)} type="button">
      {count}
    </button>
  );
};

const tabs = [
  { value: 'bets', label: '投注', content: <Counter />, isKept: true },
  { value: 'gifts', label: '礼金', content: <Counter /> },
] as const;

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it('keeps a tab mounted or restarts it, whether a tap or the page selects it', async () => {
  const place = document.createElement('div');
  const root = createRoot(place);
  const show = (selected?: 'bets' | 'gifts') =>
    act(async () => root.render(<Tabs selected={selected} tabs={tabs} />));
  const press = (selector: string) =>
    act(async () => place.querySelector<HTMLElement>(selector)?.click());
  const readCount = (label: string) => place.querySelector(`[aria-label="${label}"]`)?.textContent;

  await show();
  await press('[aria-label="投注"] button');
  await press('[role="tab"]:last-child');
  await press('[aria-label="礼金"] button');
  expect([readCount('投注'), readCount('礼金')]).toEqual(['1', '1']);

  await show('bets');
  expect([readCount('投注'), readCount('礼金')]).toEqual(['1', undefined]);
  await show('gifts');
  expect(readCount('礼金')).toBe('0');
});

it('shows the first tab after the selected one was removed', async () => {
  const place = document.createElement('div');
  const root = createRoot(place);
  await act(async () => root.render(<Tabs tabs={tabs} />));
  await act(async () => place.querySelector<HTMLElement>('[role="tab"]:last-child')?.click());
  await act(async () => root.render(<Tabs tabs={tabs.slice(0, 1)} />));
  expect(place.querySelector('[role="tabpanel"]')?.getAttribute('aria-label')).toBe('投注');
});
