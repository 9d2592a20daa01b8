import { expect, it } from 'vitest';
import { control, open, page } from './browser';
import { arrive, drag, press, tap } from './hands';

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
