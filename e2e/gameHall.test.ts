import { beforeEach, expect, it } from 'vitest';
import { calls, control, open, page } from './browser';
import { drag, openTab, stopTime, tap } from './hands';

beforeEach(async () => {
  await control({ time: '2027-01-01T10:00:00+08:00' });
  await open('/', { hasClock: true });
});

const tab = (name: string) => page.getByRole('tab', { name });
const selectedTabs = () => page.getByRole('tab', { selected: true }).allInnerTexts();

it('opens the betting page of a lottery and keeps its tabs until the return', async () => {
  await openTab('游戏大厅');
  await tap(tab('时时彩'));
  await tap(page.getByRole('button', { name: '岚辉三分彩' }));
  await page.getByRole('button', { name: '投注', exact: true }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: /^岚辉三分彩\s*第/ }).waitFor();
  expect(await selectedTabs()).toEqual(['数字游戏', '时时彩']);
});

it('scrolls a row of tabs under the finger without leaving the tab around it', async () => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openTab('游戏大厅');
  await drag(tab('时时彩'), { x: -150 });
  await expect
    .poll(() =>
      tab('低频彩')
        .boundingBox()
        .then((box) => box?.x),
    )
    .toBeLessThan(330);
  await tap(tab('低频彩'));
  expect(await selectedTabs()).toEqual(['数字游戏', '低频彩']);
});

it('updates only the count-downs, and requests draws only while it is visible', async () => {
  const countRequests = () =>
    calls.filter(({ method }) => method === 'get.current.previous.expect').length;
  await openTab('游戏大厅');
  await tap(tab('低频彩'));
  await page.getByText('数据加载中...').first().waitFor({ state: 'detached' });

  await stopTime();
  const changes = await page.evaluateHandle(() => {
    const changed: string[] = [];
    const observer = new MutationObserver((records) => {
      for (const { type, target } of records)
        changed.push(`${type} in ${target.parentElement?.tagName ?? ''}`);
    });
    const everything = { attributes: true, characterData: true, childList: true, subtree: true };
    observer.observe(document.body, everything);
    return changed;
  });
  await page.clock.runFor(3000);
  const changed = await changes.jsonValue();
  const rows = await page.locator('time').filter({ visible: true }).count();
  expect(new Set(changed)).toEqual(new Set(['characterData in TIME']));
  expect(changed.length).toBeGreaterThanOrEqual(2 * rows);
  expect(changed.length).toBeLessThanOrEqual(4 * rows);
  await page.clock.resume();

  await openTab('竞技汇');
  const before = countRequests();
  await control({ advance: 7 * 24 * 3600 });
  await page.clock.runFor(3000);
  expect(countRequests()).toBe(before);
  await openTab('游戏大厅');
  await expect.poll(countRequests).toBeGreaterThan(before);
});

it("opens on the platform's default tab, and on the lotteries from the home page", async () => {
  await control({ setting: 'APP_INDEX_SETTINGS', value: { defaultTab: 2 } });
  await page.reload();
  await openTab('游戏大厅');
  await tab('视讯直播').waitFor();
  expect(await page.getByRole('tablist').first().getByRole('tab').allInnerTexts()).toEqual([
    '视讯直播',
    '数字游戏',
    '棋牌汇',
    '电子',
    '体育',
  ]);
  await tab('AG视讯').waitFor();
  expect(await selectedTabs()).toEqual(['视讯直播', 'AG视讯']);
  await openTab('首页');
  await tap(tab('数字游戏'));
  await tap(page.getByRole('button', { name: '更多游戏' }));
  await tab('棋牌汇').waitFor();
  expect(await selectedTabs()).toEqual(['数字游戏', '全部']);
});
