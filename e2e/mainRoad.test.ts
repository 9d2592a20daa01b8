import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { provideClient } from './browser';

const client = provideClient();
let page: Page;

const button = (name: string) => page.getByRole('button', { name, exact: true });
const type = (hint: string, text: string) => page.getByPlaceholder(hint).fill(text);
const showsBalance = (amount: string) => page.getByText(amount, { exact: true }).waitFor();

/** As an impatient finger does; the second tap must not reach what the first one uncovers. */
const tapTwice = async (name: string) => {
  await button(name).tap({ trial: true });
  const { x, y } = (await button(name).boundingBox()) ?? { x: 0, y: 0 };
  for (const _ of [1, 2]) await page.touchscreen.tap(x + 20, y + 20);
};

const logOut = async () => {
  await button('首页').tap();
  await button('退出登录').tap();
  await button('确定').tap();
  await button('注册').waitFor();
};

it('leads a newcomer from the trial over a won bet to an account of their own', async () => {
  // The whole draw of three minutes lies ahead.
  await client.control({ closeDraw: 1027 });
  await client.control({ advance: 20 });
  await client.control({ openCode: '3,0,5,0,0', lotteryId: 1027 });
  page = await client.open('/', { width: 360, height: 640 });

  await button('登录').tap();
  await tapTwice('免费试玩');
  await type('试玩账号登录密码', 'any');
  await button('试玩登录').tap();
  await showsBalance('2000.00');

  await button('首页').tap();
  await page.getByText('岚辉三分彩').tap();
  const firstPlace = page.getByRole('group', { name: '万位' });
  for (const number of ['3', '8'])
    await firstPlace.getByRole('button', { name: number, exact: true }).tap();
  await button('投注').tap();
  await button('10元').tap();
  await button('立即购买').tap();
  await page.getByText('投注成功，祝您中奖').waitFor();
  await button('确定').tap();
  await page.getByText('余额:1980.00元').waitFor();

  await client.control({ advance: 180 });
  await page.getByRole('button', { name: /期开奖\s*3\s*0\s*5\s*0\s*0/ }).waitFor();
  await page.getByText('余额:2078.00元').waitFor();
  await button('返回').tap();

  await logOut();
  await button('注册').tap();
  await page.locator('[aria-label="刷新验证码"][aria-busy="false"] img').waitFor();
  await type('请输入4-12个英文字母或者数字', 'newcomer');
  await type('请输入8位以上大小写字母数字组合', 'Play2027');
  await type('请再次输入登录密码', 'Play2027');
  await type('请输入验证码', String(await client.control({ captcha: true })));
  await button('立即注册').tap();

  await logOut();
  await button('登录').tap();
  await type('会员账号', 'newcomer');
  await type('登录密码', 'Play2027');
  await page.locator('form').getByRole('button', { name: '登录', exact: true }).tap();
  await button('个人中心').tap();
  await page.getByText('newcomer', { exact: true }).waitFor();
  await showsBalance('2000.00');
});
