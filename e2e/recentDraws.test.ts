import { beforeEach, expect, it } from 'vitest';
import { control, open, page } from './browser';
import { tap } from './hands';

beforeEach(async () => {
  await open('/dev/controls.html?only=Betting');
  await tap(button('岚辉赛车'));
  // The table reloads when a result arrives.
  await button(/期开奖\s*\d/).waitFor();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const openTable = () => tap(button(/期开奖/));
const rows = () => page.locator('tbody tr');

it('closes after a tap, Escape or the back key, but not when its format changes', async () => {
  await openTable();
  await rows().nth(9).waitFor();
  await tap(button('大小单双'));
  await rows()
    .first()
    .getByText(/^[大小][单双]$/)
    .nth(9)
    .waitFor();
  await button('显示号码').waitFor();
  await page.goBack();
  await rows().first().waitFor({ state: 'detached' });
  expect(await button(/期开奖/).count()).toBe(1);

  await openTable();
  await rows().first().waitFor();
  await page.keyboard.press('Escape');
  await rows().first().waitFor({ state: 'detached' });

  await openTable();
  await rows().nth(4).tap({ force: true });
  await rows().first().waitFor({ state: 'detached' });
});

it('reports a failure and retries, and keeps its rows when a later load fails', async () => {
  await control({ fault: 'refuse', method: 'get.lately.opencode', message: '系统繁忙' });
  await openTable();
  await button('系统繁忙').waitFor();
  await control({ fault: 'none', method: 'get.lately.opencode' });
  await tap(button('系统繁忙'));
  await rows().nth(9).waitFor();

  await control({ fault: 'status', method: 'get.lately.opencode', times: 1 });
  const answer = page.waitForResponse((response) => response.status() === 500);
  await openTable();
  await openTable();
  await answer;
  expect(await rows().count()).toBe(10);
});

it('shows no rows of an earlier visit when it cannot load new ones', async () => {
  await openTable();
  await rows().nth(9).waitFor();
  await tap(button('岚辉六合彩'));
  await tap(button('岚辉赛车'));
  await control({ fault: 'refuse', method: 'get.lately.opencode', message: '系统繁忙' });
  await openTable();
  await button('系统繁忙').waitFor();
  expect(await rows().count()).toBe(0);
});
