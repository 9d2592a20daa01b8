import { beforeEach, expect, it } from 'vitest';
import { calls, control, open, page } from './browser';
import {
  agree,
  button,
  dialog,
  field,
  openTab,
  press,
  pressTwice,
  seeNoDialog,
  tap,
  typeCode,
} from './hands';

beforeEach(async () => {
  await open('/', { width: 360, height: 640, member: 'linxia' });
  await openTab('我的');
});

const see = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
const listSent = (method: string) => calls.filter((call) => call.method === method);
const lost = '网络异常，暂时无法确认是否成功。请先核对余额，以免重复操作。';

it('moves money into savings and back, once for each press, and pays interest for the nights between', async () => {
  await press('余额宝');
  await press('转入');
  await field('转入金额').fill('1200.5');
  await pressTwice('确认转入');
  await see('1200.50');
  expect(listSent('yeb.transfer.in').map(({ money }) => money)).toEqual(['1200.5']);

  await control({ advance: 2 * 86_400 });
  await press('转出');
  await see('今天剩余转出次数：3');
  await see('1200.72');
  expect(await button('确认转出').isDisabled()).toBe(true);
  await press('全部转出');
  expect(await field('转出金额').inputValue()).toBe('1200.72');
  await press('500');
  await press('确认转出');
  await see('700.72');
  await see('今日收益：0.11元');
  await press('返回');
  await see('9299.50');
  await see('余额宝：700.72');
});

it('shows a transfer in all tabs', async () => {
  const second = await page.context().newPage();
  await second.goto('/');
  await second.locator('nav').getByRole('button', { name: '我的', exact: true }).tap();
  await second.getByText('余额宝：0.00').waitFor();
  for (const name of ['余额宝', '转入', '500', '确认转入']) await press(name);
  await second.getByText('9500.00').waitFor();
  await second.getByText('余额宝：500.00').waitFor();
});

it('moves nothing into savings when the member cancels the dynamic code', async () => {
  await control({ bindDynamicCode: 'linxia' });
  await press('余额宝');
  await press('转入');
  await press('100');
  await press('确认转入');
  await field('请输入6位动态验证码').waitFor();
  await press('取消');
  await seeNoDialog();
  await press('500');
  await press('确认转入');
  await typeCode('请输入6位动态验证码', String(await control({ dynamicCode: 'linxia' })));
  await press('确定');
  await field('转入金额').waitFor({ state: 'detached' });
  await press('返回');
  await see('9500.00');
  expect(listSent('yeb.transfer.in').map(({ money }) => money)).toEqual(['500.00']);
});

it("doesn't offer a transfer again that may have been made, and reloads both balances", async () => {
  await press('余额宝');
  await press('转入');
  await press('全部转入');
  await control({ fault: 'refuse', method: 'yeb.transfer.in', message: '余额宝维护中', times: 1 });
  await press('确认转入');
  await agree('余额宝维护中');
  await press('100');
  await control({ fault: 'status', method: 'yeb.transfer.in', after: true, times: 1 });
  await press('确认转入');
  await agree(lost);
  expect(await field('转入金额').inputValue()).toBe('');
  await see('9900.00');
  await press('返回');
  await see('100.00');
  expect(listSent('yeb.transfer.in')).toHaveLength(2);
});

it('shows the reward for the daily sign-in at once', async () => {
  await press('签到');
  await agree('签到成功');
  await see('1.00万');
});

it('fills in texts and figures that the server leaves out', async () => {
  await control({
    fault: 'body',
    method: 'get.yeb.config',
    body: { balance: '', yearFixedRate: 0 },
  });
  await control({ fault: 'body', method: 'user.sign', body: null });
  await press('签到');
  await agree('操作成功');
  await press('余额宝');
  await see('今日收益：--元');
  await see('0%');
  expect(await page.getByText('--', { exact: true }).count()).toBeGreaterThan(0);
});

it('pays out the gift of a VIP level, which can be claimed again after a refusal', async () => {
  await press('VIP礼金');
  await see('距离下一级还需要');
  await control({ fault: 'refuse', method: 'receive.vip.gift.money', times: 1 });
  await pressTwice('点击领取');
  await agree('操作失败，请稍后再试');
  await expect.poll(() => button('点击领取').isEnabled()).toBe(true);
  await press('点击领取');
  await dialog('8.00元已转入余额').waitFor();
  expect(await button('点击领取').isDisabled()).toBe(true);
  await press('确定');
  await press('返回');
  await see('10008.00');
  await button('VIP礼金').waitFor({ state: 'detached' });
  expect(listSent('receive.vip.gift.money')).toHaveLength(2);
});

it('pays out the daily bonus, and closes with the campaign', async () => {
  const openBonus = () => tap(page.locator('main button', { hasText: '每日加奖' }));
  // The client may have been open since yesterday.
  await control({
    fault: 'body',
    method: 'vip.today.plus.gift.money',
    body: { giftMoney: '2.00' },
    times: 1,
  });
  await openBonus();
  await see('2.00');
  await press('返回');
  await openBonus();
  await see('0.3%');
  await control({ fault: 'status', method: 'receive.vip.today.plus.gift.money', times: 1 });
  await press('点击领取');
  await agree(lost);
  await pressTwice('点击领取');
  await agree('3.00元已转入余额');
  await expect.poll(() => button('点击领取').isDisabled()).toBe(true);
  const campaign = { openTodayGift: true, userGrades: [2] };
  await control({ setting: 'VIP_TODAY_PLUS_GIFT_CONFIG', value: campaign });
  await see('对不起，您暂时无法使用此功能');
  await control({
    setting: 'VIP_TODAY_PLUS_GIFT_CONFIG',
    value: { openTodayGift: false, userGrades: [1] },
  });
  await see('每日加奖暂未开奖，请返回');
});
