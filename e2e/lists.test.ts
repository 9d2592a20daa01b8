import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { DateUtil } from '../src/domain/time/DateUtil';
import { now, open, page } from './browser';
import { drag, field, hurryTo, press, stopTime, tap } from './hands';

const openLists = async (name: 'quiet' | 'loud' | 'tabs') => {
  await open('/dev/controls.html?only=Lists', { hasClock: true });
  const list = page.getByTestId(name);
  await hurryTo(list.getByText('三页 1', { exact: true }));
  await list.scrollIntoViewIfNeeded();
  return list;
};

/** Pulls the list down by a part of the screen's height, as a finger does. */
const pull = (list: Locator, share: number) =>
  drag(list.getByText('三页 2', { exact: true }), { y: share * 915 });

const scrollRows = (list: Locator, pixels: number) =>
  list.locator('ul').evaluate((rows, way) => rows.parentElement?.scrollBy(0, way), pixels);

it('reloads when pulled far enough', async () => {
  const list = await openLists('quiet');
  const first = list.getByText('三页 1', { exact: true });
  await tap(list.getByRole('button', { name: '删除' }).first());
  await first.waitFor({ state: 'detached' });
  await pull(list, 0.05);
  await page.clock.runFor(600);
  expect(await first.count()).toBe(0);
  await pull(list, 0.3);
  await hurryTo(first);
});

it('loads further pages at the end of the rows', async () => {
  const list = await openLists('quiet');
  for (const next of ['三页 16', '三页 31']) {
    expect(await list.getByText(next, { exact: true }).count()).toBe(0);
    await scrollRows(list, 9999);
    await hurryTo(list.getByText(next, { exact: true }));
    await page.clock.runFor(500);
  }
  await scrollRows(list, 9999);
  await hurryTo(list.getByText('三页 45', { exact: true }));
  expect(await list.getByText('正在加载中...').count()).toBe(0);
});

it('keeps the focus when a row above is removed', async () => {
  const list = await openLists('quiet');
  const row = (name: string) =>
    list.getByRole('listitem').filter({ has: list.page().getByText(name, { exact: true }) });
  const remove = row('三页 4').getByRole('button', { name: '删除' });
  await remove.focus();
  await row('三页 2').getByRole('button').dispatchEvent('click');
  await row('三页 2').waitFor({ state: 'detached' });
  expect(await remove.evaluate((button) => button === document.activeElement)).toBe(true);
});

it('shows the filter chosen last when an earlier one answers later', async () => {
  const list = await openLists('loud');
  await stopTime();
  await tap(list.getByRole('tab', { name: '很慢' }));
  await list.getByText('数据加载中，请稍后...').waitFor();
  await tap(list.getByRole('tab', { name: '没有' }));
  await hurryTo(list.getByText('没有查到相关记录'));
  await page.clock.runFor(1300);
  expect(await list.getByText('没有查到相关记录').count()).toBe(1);
});

it('offers a retry after a failure', async () => {
  const list = await openLists('quiet');
  await tap(list.getByRole('tab', { name: '失败' }));
  await hurryTo(list.getByText('网络异常，请稍后再试'));
  await stopTime();
  await tap(list.getByRole('button', { name: '刷新' }));
  await list.getByText('数据加载中，请稍后...').waitFor();
});

it('renders only rows near the view of a thousand, and never leaves it blank', async () => {
  const list = await openLists('quiet');
  await tap(list.getByRole('tab', { name: '千条' }));
  await hurryTo(list.getByText('千条 1', { exact: true }));
  const row = list.getByText('千条 1000', { exact: true });
  while ((await row.count()) === 0) {
    await scrollRows(list, 9000);
    await expect
      .poll(() => list.locator('li').filter({ visible: true }).count())
      .toBeGreaterThan(5);
    expect(await list.locator('li').count()).toBeLessThan(60);
  }
});

it('keeps the scroll position of a tab', async () => {
  const list = await openLists('tabs');
  await scrollRows(list, 300);
  const row = list.getByText('三页 8', { exact: true });
  const before = await row.boundingBox();
  await tap(list.getByRole('tab', { name: '没有' }));
  await hurryTo(list.getByText('没有找到相关的记录'));
  await tap(list.getByRole('tab', { name: '三页' }));
  await hurryTo(row);
  expect(await row.boundingBox()).toEqual(before);
});

const writeDay = (days: number) => DateUtil.formatDate(DateUtil.changeDay(days, now()));

it('takes only days within the limits of the date range', async () => {
  await open('/dev/controls.html?only=Pickers');
  const [start, end] = [page.getByLabel('开始日期'), page.getByLabel('结束日期')];
  await start.fill(writeDay(-50));
  for (const [field, days] of [
    [start, -101],
    [start, 1],
    [end, -51],
    [end, 1],
  ] as const)
    await field.fill(writeDay(days));
  expect(await start.inputValue()).toBe(writeDay(-50));
  expect(await end.inputValue()).toBe(writeDay(0));
  await end.fill(writeDay(-50));
  expect(await end.inputValue()).toBe(writeDay(-50));
});

it('searches with every change of the text, but not with letters that are still being composed', async () => {
  await openLists('quiet');
  const search = field('搜索');
  await tap(search);
  const typing = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    typing.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await compose('xiao');
  await compose('xiao man');
  await typing.send('Input.insertText', { text: '小满' });
  await page.keyboard.type('A');
  await press('清空');
  await page.keyboard.type('b');
  await expect.poll(() => page.getByLabel('每次变化').textContent()).toBe('小满|小满A||b');
});

it('reports on the days that were picked, and shows no totals of other days after a failure', async () => {
  await open('/dev/controls.html?only=Reports', { hasClock: true });
  await hurryTo(page.getByText('386.00'));
  await page.getByLabel('开始日期').fill(writeDay(-1));
  await hurryTo(page.getByText('772.00'));
  await page.getByLabel('结束日期').fill(writeDay(-1));
  await hurryTo(page.getByText('386.00'));
  await page.getByLabel('开始日期').fill(writeDay(0));
  await hurryTo(page.getByText('网络异常，请稍后再试'));
  expect(await page.getByText('有效投注总额').count()).toBe(0);
  await stopTime();
  await tap(page.getByRole('button', { name: '刷新', exact: true }));
  await page.getByText('数据加载中，请稍后...').waitFor();
});
