import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { control, open, page } from './browser';
import { arrive, button, drag, heading, openTab, press, tap } from './hands';

const openDrawHall = async () => {
  await press('快捷菜单');
  await press('开奖大厅');
};
const openMarkSix = () => tap(page.getByRole('button', { name: /^岚辉六合彩/ }));

it('leaves the floating menu where it was dragged', async () => {
  await open();
  const menu = page.getByRole('button', { name: '快捷菜单' });
  const readPlace = async () => {
    await menu.waitFor();
    const { x = 0, y = 0 } = (await menu.boundingBox()) ?? {};
    return [Math.round(x), Math.round(y)];
  };
  const [, start = 0] = await readPlace();
  await drag(menu, { x: -100, y: 120 });
  const dropped = await readPlace();
  expect(dropped[1]).toBeGreaterThan(start + 60);
  await page.reload();
  expect(await readPlace()).toEqual(dropped);
});

it('covers only the end of a row with the floating menu, and leaves the menu wide enough for a finger', async () => {
  await open('/', { member: 'linxia', width: 320, height: 568 });
  await openTab('我的');
  const row = button('账户明细');
  await row.waitFor();
  await arrive();
  const menu = button('快捷菜单');
  const [rowBox, menuBox] = await Promise.all([row.boundingBox(), menu.boundingBox()]);
  if (!rowBox || !menuBox) throw new Error('The row or the menu is hidden');
  const middle = rowBox.y + rowBox.height / 2;
  await drag(menu, { y: middle - menuBox.y - menuBox.height / 2 });
  // Not a touch: right after a drag, Chromium can ignore one.
  await page.mouse.click(320 - 26, middle);
  await heading('账户明细').waitFor();
  await page.goBack();
  await arrive();
  await page.mouse.click(320 - 22, middle);
  await page.getByText('开奖大厅').waitFor();
});

const enlargeText = () =>
  page.evaluate(() => document.documentElement.style.setProperty('text-size-adjust', '130%'));

it('lets the recent draws of a race scroll to each place with enlarged text', async () => {
  await open('/', { width: 360, height: 640 });
  await enlargeText();
  await tap(page.getByRole('button', { name: /^岚辉赛车/ }));
  await tap(page.getByRole('button', { name: /期开奖/ }));
  await press('大小单双');
  const places = page
    .locator('tbody tr')
    .first()
    .getByText(/^[大小][单双]$/);
  const readVisiblePart = (place: Locator) =>
    place.evaluate((element) => {
      element.scrollIntoView({ inline: 'nearest' });
      return new Promise((resolve) => {
        new IntersectionObserver(([entry]) => resolve(entry?.intersectionRatio)).observe(element);
      });
    });
  expect(await readVisiblePart(places.first())).toBeCloseTo(1, 1);
  expect(await readVisiblePart(places.last())).toBeCloseTo(1, 1);
});

it('keeps the odds of Mark Six in one line with enlarged text', async () => {
  await open('/', { width: 360, height: 640 });
  await enlargeText();
  await openMarkSix();
  const odds = page.getByRole('button', { name: /^猴/ }).getByText(/^赔[1-9]/);
  const countLines = (element: Element) => {
    const range = document.createRange();
    range.selectNodeContents(element);
    return range.getClientRects().length;
  };
  expect(await odds.evaluate(countLines)).toBe(1);
});

it.each([
  {
    pageName: 'the draw hall',
    openPage: openDrawHall,
    method: 'get.current.previous.expect',
    row: /^岚辉十分快3\s/,
    answer: /\d\d:\d\d/,
  },
  {
    pageName: 'Mark Six',
    openPage: openMarkSix,
    method: 'get.lottery.playmode',
    row: /^猴/,
    answer: /^赔[1-9]/,
  },
])('keeps the buttons of $pageName in place when answers arrive', async (example) => {
  await open();
  await control({ fault: 'hold', method: example.method });
  await example.openPage();
  const button = page.getByRole('button', { name: example.row });
  await button.waitFor();
  await arrive();
  const readTop = async () => (await button.boundingBox())?.y;
  const before = (await readTop()) ?? 0;
  await control({ fault: 'none', method: example.method });
  await button.getByText(example.answer).waitFor();
  expect(await readTop()).toBeCloseTo(before, 0);
});
