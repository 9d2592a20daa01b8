// @vitest-environment jsdom
import { useState } from 'react';
import { expect, it } from 'vitest';
import { mount } from '../../testing/mount';
import { Tabs } from './Tabs';

/**
 * The count lives in component state, so a remount shows as a fall back to 0.
 */
const Counter = () => {
  const [count, setCount] = useState(0);
  return (
    <button onClick={() => setCount(count + 1)} type="button">
      {count}
    </button>
  );
};

/**
 * Only `bets` is kept, so one run compares both kinds of tab.
 */
const tabs = [
  { value: 'bets', label: '投注', content: <Counter />, isKept: true },
  { value: 'gifts', label: '礼金', content: <Counter /> },
] as const;

it('keeps a tab mounted or restarts it, whether a tap or the page selects it', async () => {
  const { place, render, click } = await mount(<Tabs tabs={tabs} />);
  const readCount = (label: string) => place.querySelector(`[aria-label="${label}"]`)?.textContent;

  await click('[aria-label="投注"] button');
  await click('[role="tab"]:last-child');
  await click('[aria-label="礼金"] button');
  expect([readCount('投注'), readCount('礼金')]).toEqual(['1', '1']);

  // `selected` now overrides the earlier tap. `bets` still reads 1 because it stayed mounted,
  // while `gifts` is gone from the page.
  await render(<Tabs selected="bets" tabs={tabs} />);
  expect([readCount('投注'), readCount('礼金')]).toEqual(['1', undefined]);
  await render(<Tabs selected="gifts" tabs={tabs} />);
  // The 1 reached before is lost, as this is a newly mounted counter.
  expect(readCount('礼金')).toBe('0');
});

it('shows the first tab after the selected one was removed', async () => {
  const { place, render, click } = await mount(<Tabs tabs={tabs} />);
  await click('[role="tab"]:last-child');
  // `gifts` is still the last choice but matches no tab, so the first one takes over.
  await render(<Tabs tabs={tabs.slice(0, 1)} />);
  expect(place.querySelector('[role="tabpanel"]')?.getAttribute('aria-label')).toBe('投注');
});
