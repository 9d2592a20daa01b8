import type { Page } from 'playwright-core';
import { beforeEach, expect, it } from 'vitest';
import { provideClient } from './browser';

const client = provideClient();
let page: Page;

beforeEach(async () => {
  await page?.context().close();
  await client.control({ reset: true });
});

const button = (name: string) => page.getByRole('button', { name });
const dialog = (text: string) => page.locator('dialog:modal', { hasText: text });
const winners = () => page.locator('section', { hasText: '中奖榜' });

/** Runs a piece of code as a page of the client would. */
const run = (code: string) =>
  page.evaluate(`(async () => {
    const { OauthApi } = await import('/src/server/apis/OauthApi.ts');
    const { RouteHelper } = await import('/src/navigation/RouteHelper.ts');
    const { RefreshHomeStateAction } = await import('/src/store/slices/homeState.ts');
    const { store } = await import('/src/store/store.ts');
    ${code}
  })()`);

it('greets with the notices once, and only then speaks of the account', async () => {
  const prompt = {
    title: '安全提醒',
    message: '登录密码过于简单',
    dialogType: 'alert',
    okText: '好的',
  };
  await client.control({ setting: 'WEAK_SECURITY_PROMPTS', value: [prompt] });
  page = await client.open('/');
  await button('首页').waitFor();
  await run(`
    const { sid } = await OauthApi.login({ userName: 'linxia', loginPassword: 'Play2027', captcha: '' });
    localStorage.setItem('RuntimeKey.sessionId', JSON.stringify(sid));`);
  await page.addInitScript(() => localStorage.removeItem('RuntimeKey.alreadyShowNoticeAlert'));
  await page.reload();

  await dialog('欢迎来到汀语').getByText('2027').first().waitFor();
  await dialog('').getByText('分分系列').waitFor();
  expect(await dialog('登录密码过于简单').count()).toBe(0);
  await button('知 道 了').tap();
  await dialog('登录密码过于简单').getByText('好的').tap();

  await button('优惠活动').tap();
  await button('返回').tap();
  await page.waitForTimeout(500);
  expect(await dialog('').count()).toBe(0);
});

it('is no larger after half an hour, and rests while another page lies over it', async () => {
  const countElements = () => page.evaluate(() => document.querySelectorAll('*').length);
  const countEndless = () =>
    page.evaluate(
      () =>
        document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === Infinity)
          .length,
    );
  page = await client.open('/discovery');
  await page.clock.install();
  await page.goto(client.url);
  await winners().getByText('喜中').first().waitFor();
  await page.clock.runFor('02:00');
  const elements = await countElements();
  await page.clock.runFor('30:00');
  expect(await countElements()).toBe(elements);
  expect(await countEndless()).toBe(2);
  await button('优惠活动').tap();
  await expect.poll(countEndless).toBe(0);
});

it('offers another try for each part that could not be loaded', async () => {
  await client.control({ method: 'get.adv', fault: 'refuse', message: '暂时没有图片' });
  await client.control({ method: 'get.index.ranking', fault: 'status', status: 502 });
  page = await client.open('/');
  await button('暂时没有图片').waitFor({ timeout: 20_000 });
  await client.control({ method: 'get.adv', fault: 'none' });
  await button('暂时没有图片').tap();
  await page.getByRole('img', { name: '最新活动' }).first().waitFor();

  await client.control({ method: 'get.index.ranking', fault: 'none' });
  await winners().getByRole('button', { name: '网络异常，请稍后再试' }).tap();
  await winners().getByText('喜中').first().waitFor();

  await client.control({ method: 'get.activities.list', fault: 'refuse', times: 1 });
  await button('优惠活动').tap();
  await button('刷新').tap();
  await button('每日签到').tap();
  await page.getByRole('heading', { name: '活动详情' }).waitFor();
});

it('asks for the customer service while its warning is read, and says when that takes longer', async () => {
  page = await client.open('/');
  await button('首页').waitFor();
  await page.context().route('https://help.example/', (route) => route.fulfill({ body: '客服' }));
  const service = () => page.getByRole('button', { name: '在线客服', exact: true });
  await client.control({ method: 'get.config', fault: 'delay', seconds: 2, times: 1 });
  await service().tap();
  await dialog('在线客服人员不会主动索取任何密码信息').waitFor();
  const opened = page.context().waitForEvent('page');
  await button('确定').tap();
  await dialog('数据加载中，请稍后').waitFor();
  expect((await opened).url()).toBe('https://help.example/');

  await client.control({ method: 'get.config', fault: 'refuse', message: '客服休息中', times: 1 });
  await service().tap();
  await button('确定').tap();
  await page.getByRole('alert').getByText('客服休息中').waitFor();
});

it('begins the kinds of games with the default one', async () => {
  const usual = ['数字游戏', '棋牌', '视讯直播', '电子', '体育'];
  const cases = [
    { defaultTab: 3, tabs: ['电子', '数字游戏', '棋牌', '视讯直播', '体育'], selected: ['电子'] },
    { defaultTab: 9, tabs: usual, selected: ['数字游戏'] },
    { defaultTab: -1, tabs: usual, selected: [] },
  ];
  page = await client.open('/');
  await button('首页').waitFor();
  for (const { defaultTab, tabs, selected } of cases) {
    await run(`
      store.dispatch(RefreshHomeStateAction({ defaultTab: ${defaultTab} }));
      RouteHelper.pushWidget('MainApp');`);
    await expect
      .poll(() => page.getByRole('tab', { selected: true }).allTextContents())
      .toEqual(selected);
    expect(await page.getByRole('tab').allTextContents()).toEqual(tabs);
    expect(await winners().count()).toBe(selected[0] === '数字游戏' ? 1 : 0);
  }
});
