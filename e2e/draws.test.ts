import { beforeEach, expect, it } from 'vitest';
import { calls, control, open, page } from './browser';
import { arrive, button, dialog, hurryTo, main, press, tap } from './hands';

/** Finds the button in the draw hall that opens a lottery's draws. */
const row = (lottery: string) =>
  page.getByRole('button', { name: new RegExp(`^${lottery}\\s*第`) });

const openDrawHall = async () => {
  await press('快捷菜单');
  await press('开奖大厅');
  await row('岚辉快3').waitFor();
};

beforeEach(async () => {
  await control({ time: '2027-01-01T10:01:10+08:00' });
  await open('/', { hasClock: true });
  await openDrawHall();
});

it('shows new draws as they come, and renders nothing else again', async () => {
  await page.getByText('数据加载中...').first().waitFor({ state: 'detached' });
  await arrive();
  const changes = await page.evaluateHandle(() => {
    const changed: string[] = [];
    const observer = new MutationObserver((records) => {
      for (const { target } of records) {
        const element = target instanceof Element ? target : target.parentElement;
        changed.push(element?.closest('li')?.querySelector('b')?.textContent ?? 'outside');
      }
    });
    const everything = { attributes: true, characterData: true, childList: true, subtree: true };
    observer.observe(document.body, everything);
    return changed;
  });
  await page.clock.runFor(5000);
  expect(await changes.jsonValue()).toEqual([]);

  await control({ openCode: '6,6,1', lotteryId: 1033 });
  await control({ advance: 55 });
  await hurryTo(row('岚辉快3').getByText('第202701010602期'));
  await hurryTo(row('岚辉快3').getByLabel('6').nth(1));
  const changed = new Set(await changes.jsonValue());
  expect(changed).toContain('岚辉快3');
  for (const other of ['岚辉五分快3', '岚辉十分快3', 'outside'])
    expect(changed).not.toContain(other);
});

it('lists the earlier draws of a lottery, says when they cannot be loaded, and tries again', async () => {
  const pages = () => calls.filter(({ method }) => method === 'get.lottery.result.page');
  await control({ fault: 'refuse', method: 'get.lottery.result.page', message: '系统繁忙' });
  await tap(row('岚辉快3'));
  await page.getByText('系统繁忙').waitFor();
  await control({ fault: 'none', method: 'get.lottery.result.page' });
  await tap(main().getByRole('button', { name: '刷新' }));
  await page.getByText('第202701010601期开奖').waitFor();
  await page.getByText('第202701010601期开奖').hover();
  await page.mouse.wheel(0, 5000);
  await page.getByText('第202701010581期开奖').waitFor();
  expect(pages().map(({ endExpect }) => endExpect)).toEqual(['', '', '202701010582']);
});

it('shows the chart of any lottery according to its settings', async () => {
  const chart = page.frameLocator('iframe');
  const shown = (selector: string) => chart.locator(selector).filter({ visible: true });
  const rows = () => shown('tbody th').allInnerTexts();
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  const countCharts = () => requests.filter((url) => url.includes('/trend/')).length;

  await press('岚辉快3走势图');
  await shown('tfoot').waitFor();
  expect(await rows()).toHaveLength(30);
  expect((await rows()).at(-1)).toBe('0601');
  // The chart opens at the newest draw.
  expect((await shown('tbody tr').last().boundingBox())?.y).toBeLessThan(915);

  const loaded = countCharts();
  await press('走势图设置');
  await tap(dialog().getByText('近120期'));
  await press('取消');
  await press('走势图设置');
  for (const option of ['近50期', '期数倒序', '隐藏折线', '隐藏遗漏', '隐藏统计'])
    await tap(dialog().getByText(option));
  expect(countCharts()).toBe(loaded);
  await press('确定');
  await expect.poll(async () => (await rows()).length).toBe(50);
  expect((await rows())[0]).toBe('0601');
  expect(await shown('tfoot, polyline').count()).toBe(0);
  expect((await shown('tbody td').allInnerTexts()).filter(Boolean)).toHaveLength(50);

  expect(countCharts()).toBe(2 * loaded);
  await press('走势图设置');
  await press('确定');
  await expect.poll(countCharts).toBe(3 * loaded);
  await shown('tbody').waitFor();

  await press('岚辉快3');
  await press('岚辉赛车');
  await chart.getByText('亚军').waitFor();
  expect(await rows()).toHaveLength(50);
  await button('岚辉赛车').waitFor();
});
