import type { Page } from 'playwright-core';
import { beforeEach, describe, expect, it } from 'vitest';
import { provideClient } from './browser';

const client = provideClient();
let page: Page | undefined;

beforeEach(async () => {
  await page?.context().close();
  await client.control({ reset: true });
});

const open = async () => {
  page = await client.open('/');
  return page;
};
const homeTab = (on: Page) => on.getByRole('button', { name: '首页' });

const maintenance = (openSystemMaintenanceSettings: boolean) =>
  client.control({
    setting: 'SYSTEM_MAINTENANCE_SETTINGS',
    value: {
      openSystemMaintenanceSettings,
      startMaintenanceTime: '今晚两点',
      endMaintenanceTime: '',
    },
  });

describe('the start', () => {
  it('comes through when some loads fail, stay silent or answer garbage', async () => {
    await client.control({ method: 'get.adv', fault: 'garbage' });
    await client.control({ method: 'get.token', fault: 'status', status: 502, times: 2 });
    await client.control({ method: 'get.lottery.all', fault: 'hang', times: 1 });
    const on = await open();
    await on.getByRole('progressbar').waitFor();
    await homeTab(on).waitFor({ timeout: 20_000 });
  });

  it('offers another try when it cannot do without a load, and repeats only that one', async () => {
    await client.control({ method: 'get.betting.config', fault: 'refuse' });
    await client.control({ method: 'get.adv', fault: 'hang', times: 1 });
    const on = await open();
    const retry = on.getByRole('button', { name: '重新连接' });
    await retry.waitFor({ timeout: 20_000 });
    await client.control({ method: 'get.betting.config', fault: 'none' });
    await client.control({ method: 'get.token', fault: 'refuse' });
    await retry.tap();
    await homeTab(on).waitFor();
  });

  it('waits out a maintenance that refuses what it needs', async () => {
    await maintenance(true);
    await client.control({ method: 'get.token', fault: 'refuse' });
    const on = await open();
    await on.getByText('今晚两点').waitFor();
    // As long as all tries take.
    await on.waitForTimeout(8000);
    expect(await on.getByRole('button', { name: '重新连接' }).count()).toBe(0);
    await client.control({ method: 'get.token', fault: 'none' });
    await maintenance(false);
    await homeTab(on).waitFor();
  });

  it('gets over code that does not come at first', async () => {
    const on = await client.open('/discovery');
    page = on;
    await on.route('**/app/showApp.tsx*', (request) => request.abort(), { times: 1 });
    await on.goto(client.url);
    await homeTab(on).waitFor();
    let requests = 0;
    await on.route('**/account/Login.tsx*', (request) => {
      requests += 1;
      return request.abort();
    });
    await on.getByRole('button', { name: '我的', exact: true }).tap();
    await on.getByText('加载失败，请重试').waitFor();
    expect(requests).toBe(1);
    await on.unrouteAll();
    await on.getByRole('button', { name: '刷新' }).tap();
    await on.getByPlaceholder('会员账号').waitFor();
  });

  it('forgets a session that has expired and goes on as a visitor', async () => {
    const on = await open();
    await homeTab(on).waitFor();
    await on.evaluate(() => localStorage.setItem('RuntimeKey.sessionId', '"gone"'));
    await on.reload();
    await homeTab(on).waitFor();
    expect(await on.evaluate(() => localStorage.getItem('RuntimeKey.sessionId'))).toBeNull();
    expect(await on.locator('dialog:modal', { hasText: '登录' }).count()).toBe(0);
  });
});

describe('the main screen', () => {
  it('keeps an open page and its dialog while the connection is lost', async () => {
    const on = await open();
    await on.getByRole('button', { name: '我的', exact: true }).tap();
    const field = on.getByPlaceholder('会员账号');
    await field.fill('linxia');
    await on.getByRole('button', { name: '在线客服' }).tap();
    await on.getByText('安全提示').waitFor();
    await on.context().setOffline(true);
    await on.getByRole('button', { name: '重新连接' }).tap();
    await on.getByText('网络异常，请稍后再试').waitFor();
    await on.goBack();
    await on.getByText('再按一次退出！').waitFor();
    await on.context().setOffline(false);
    await on.getByText('网络链接请求超时...').waitFor({ state: 'detached' });
    await on.goBack();
    await on.getByText('安全提示').waitFor({ state: 'detached' });
    expect(await field.inputValue()).toBe('linxia');
  });

  it('gives way to maintenance and starts anew after it', async () => {
    const on = await open();
    await on.getByRole('button', { name: '我的', exact: true }).tap();
    await on.waitForTimeout(300);
    await maintenance(true);
    await on.getByText('今晚两点').waitFor();
    await maintenance(false);
    await homeTab(on).waitFor();
    expect(await on.getByPlaceholder('会员账号').count()).toBe(0);
  });

  it('leaves the client with the second of two quick steps back', async () => {
    const on = await client.open('/discovery');
    page = on;
    await on.goto(client.url);
    await homeTab(on).tap();
    await on.goBack();
    await on.getByText('再按一次退出！').waitFor();
    await on.waitForTimeout(2500);
    await homeTab(on).tap();
    await on.goBack();
    await on.getByText('再按一次退出！').waitFor();
    expect(on.url()).toBe(client.url);
    await on.goBack().catch(() => {});
    await expect.poll(() => on.url()).toContain('/discovery');
  });
});
