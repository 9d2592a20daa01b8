import type { Page } from 'playwright-core';
import { beforeEach, describe, expect, it } from 'vitest';
import { computeDynamicCode } from '../sandbox/state/dynamicCode';
import { provideClient } from './browser';
import { recordCalls, type SentCall } from './recordCalls';

const password = 'Play2027';

const client = provideClient();
let page: Page;
let calls: readonly SentCall[];
let log: string[];

beforeEach(async () => {
  await page?.context().close();
  await client.control({ reset: true });
  page = await client.open('/discovery', { width: 360, height: 640 });
  // The platform's notices would lie over the tabs.
  await page.evaluate(() => localStorage.setItem('RuntimeKey.alreadyShowNoticeAlert', 'true'));
  calls = recordCalls(page);
  log = [];
  page.on('console', (line) => log.push(line.text()));
  await page.goto(client.url);
  await logIn(password);
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = (name: string) => page.getByLabel(name, { exact: true });
const dialog = () => page.locator('dialog:modal').last();
const toast = (text: string) => page.getByRole('alert').filter({ hasText: text }).waitFor();
const listSent = (method: string) => calls.filter((call) => call.method === method);

const sendPassword = async (loginPassword: string) => {
  await page.getByPlaceholder('登录密码').fill(loginPassword);
  await page.getByPlaceholder('登录密码').press('Enter');
};

const typeLogin = async (loginPassword: string) => {
  await button('我的').tap();
  await page.getByPlaceholder('会员账号').fill('linxia');
  await sendPassword(loginPassword);
};

const openCentre = async () => {
  await page.getByPlaceholder('会员账号').waitFor({ state: 'detached' });
  await button('我的').tap();
  await page.getByText('用户中心').waitFor();
};

const logIn = async (loginPassword: string) => {
  await typeLogin(loginPassword);
  await openCentre();
};

const openSetting = async (name: string) => {
  await button('更多设置').tap();
  await button(name).tap();
};

const closeAlert = async (message: string) => {
  await dialog().getByText(message).waitFor();
  await button('确定').last().tap();
  await page.getByText(message).waitFor({ state: 'detached' });
};

const pressTwice = (name: string) =>
  button(name).evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });

const retype = async (name: string, digits: string) => {
  await field(name).press('End');
  for (let left = 0; left < 6; left += 1) await field(name).press('Backspace');
  await field(name).pressSequentially(digits);
};

const setPaymentPassword = async (digits: string) => {
  await field('请设置提现密码').pressSequentially(digits);
  await field('请再次填写以确认').pressSequentially(digits);
  await button('保存提款密码').tap();
  await toast('更新密码成功，下次请使用新提款密码');
};

it('changes the login password, forgets the login at once and lets in with the new password alone', async () => {
  await openSetting('修改登录密码');
  const type = async (texts: Record<string, string>) => {
    for (const [name, text] of Object.entries(texts)) await field(name).fill(text);
  };
  await type({ 原登录密码: 'Mistaken1', 新登录密码: 'Better2027 ' });
  expect(await button('修改登录密码').last().isDisabled()).toBe(true);
  await type({ 确认密码: 'Better2027 ' });
  await button('修改登录密码').last().tap();
  await closeAlert('原登录密码错误');
  expect(await field('新登录密码').inputValue()).toBe('Better2027 ');

  await type({ 原登录密码: password });
  await client.control({ fault: 'delay', method: 'save.login.password', seconds: 0.5 });
  await button('修改登录密码')
    .last()
    .evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
  await toast('更新密码成功，下次请使用新密码登录');
  expect(listSent('save.login.password').map(({ oldpwd, newpwd }) => [oldpwd, newpwd])).toEqual([
    ['Mistaken1', 'Better2027 '],
    [password, 'Better2027 '],
  ]);

  await client.control({ fault: 'hang', method: 'logout' });
  await button('退出登录').tap();
  await closeAlert('确定要退出登录?');
  await button('首页').waitFor();
  expect(listSent('logout')[0]?.sessionId).toBeTruthy();
  await page.reload();
  await typeLogin(password);
  await closeAlert('会员账号或登录密码错误');
  await sendPassword('Better2027 ');
  await openCentre();
});

it('takes six digits as payment password, the ones that are shown, from who knows the present ones', async () => {
  await openSetting('修改提款密码');
  await field('请设置提现密码').pressSequentially('24681');
  expect(await field('请再次填写以确认').count()).toBe(0);
  await field('请设置提现密码').pressSequentially('0');
  await field('请再次填写以确认').pressSequentially('246811');
  await pressTwice('保存提款密码');
  await closeAlert('请两次输入相同的6位数字密码');
  await field('请再次填写以确认').press('End');
  await field('请再次填写以确认').press('Backspace');
  await button('保存提款密码').tap();
  await toast('请输入6位提款密码');
  expect(listSent('save.withdraw.password')).toHaveLength(1);
  await retype('请再次填写以确认', '246810');
  await button('保存提款密码').tap();
  await toast('更新密码成功，下次请使用新提款密码');

  await button('修改提款密码').tap();
  await field('请输入提现密码，以验证身份').pressSequentially('111111');
  await toast('提款密码错误');
  await retype('请输入提现密码，以验证身份', '246810');
  await setPaymentPassword('135790');
  expect(listSent('save.withdraw.password').at(-1)).toMatchObject({
    oldpwd: '246810',
    newpwd: '135790',
    repwd: '135790',
  });
});

describe('the dynamic code', () => {
  const code = '请输入6位动态验证码';
  const readSecret = async () => {
    await dialog().getByText('密钥：').waitFor();
    return /[A-Z2-7]{16,}/.exec(await dialog().innerText())?.[0] ?? '';
  };
  const startBinding = async () => {
    await openSetting('绑定动态验证码');
    await button('获取').tap();
    await button('立即设置').tap();
    await setPaymentPassword('246810');
    await field('请输入提款密码').pressSequentially('246810');
    await button('确定').tap();
    return readSecret();
  };

  it('is bound with the shown secret, asked for at the login, shown again and unbound', async () => {
    const secret = await startBinding();
    await button('确定').tap();
    await toast(code);
    expect(listSent('bind.google.secret.key')).toHaveLength(0);
    await field(code).pressSequentially('000000');
    await button('确定').tap();
    await toast('动态验证码错误');
    await retype(code, computeDynamicCode(secret));
    await button('确定').tap();
    await page.getByText('您已绑定动态验证码').waitFor();

    await button('返回').last().tap();
    await button('退出登录').tap();
    await closeAlert('确定要退出登录?');
    await typeLogin(password);
    await field(code).pressSequentially(computeDynamicCode(secret));
    await button('确定').tap();
    await openCentre();

    await openSetting('绑定动态验证码');
    await button('查看').tap();
    await field(code).pressSequentially(computeDynamicCode(secret));
    await button('确定').tap();
    expect(await readSecret()).toBe(secret);
    await button('关闭').last().tap();
    await button('关闭').tap();
    await field(code).pressSequentially(computeDynamicCode(secret));
    await button('确定').tap();
    await button('获取').waitFor();

    const kept = await page.evaluate(`(async () => {
      const { store } = await import('/src/store/store.ts');
      return JSON.stringify([store.getState(), localStorage, sessionStorage, history.state]);
    })()`);
    const traces = [kept, page.url(), ...log].join('\n');
    for (const text of [secret, password, '246810']) expect(traces).not.toContain(text);
  });

  it('counts as bound when the dialog was left before the answer', async () => {
    const secret = await startBinding();
    await field(code).pressSequentially(computeDynamicCode(secret));
    await client.control({ fault: 'delay', method: 'bind.google.secret.key', seconds: 0.5 });
    await button('确定').tap();
    await button('取消').tap();
    await page.getByText('您已绑定动态验证码').waitFor();

    await client.control({ fault: 'delay', method: 'get.google.secret.key', seconds: 0.5 });
    await button('查看').tap();
    await field(code).pressSequentially(computeDynamicCode(secret));
    const answer = page.waitForResponse((response) => response.url().endsWith('/api'));
    await button('确定').tap();
    await button('取消').tap();
    await answer;
    await page.waitForTimeout(400);
    expect(await page.locator('dialog').count()).toBe(0);
  });
});

it('registers the phone that is shown, and offers another try when the present one is not known', async () => {
  await client.control({ fault: 'status', method: 'get.base.user.info', times: 1 });
  await openSetting('登记/修改手机号');
  await page.getByText('网络异常，请稍后再试').waitFor();
  await button('刷新').tap();
  await field('手机号码：').fill('138 0000-000');
  await button('登记').tap();
  await page.getByText('手机格式不正确！').waitFor();
  await field('手机号码：').fill('138 0000-0000 9');
  expect(await field('手机号码：').inputValue()).toBe('13800000000');
  await pressTwice('登记');
  await closeAlert('提交号码成功');
  expect(listSent('save.baseUserInfo.contactMobile').map((call) => call.contactMobile)).toEqual([
    '86 13800000000',
  ]);
  await button('返回').last().tap();
  await button('登记/修改手机号').tap();
  await button('修改').waitFor();
  expect(await field('手机号码：').inputValue()).toBe('13800000000');
});

it("brings the member's figures up to date whenever the tab is chosen, and signs in once", async () => {
  await page.getByText('10000.00').waitFor();
  await client.control({ fault: 'refuse', method: 'get.yeb.config', times: 1 });
  await button('首页').tap();
  await page.reload();
  await button('我的').tap();
  await button('刷新').tap();
  await page.getByText('余额宝：0.00').waitFor();

  const countLoads = () => listSent('get.new.message.count').length;
  const before = countLoads();
  await button('更多设置').tap();
  await button('登录记录').tap();
  await page.getByText('设备：Android').waitFor();
  await button('返回').last().tap();
  await button('返回').last().tap();
  await button('首页').tap();
  await button('我的').tap();
  await expect.poll(countLoads).toBe(before + 1);

  await pressTwice('签到');
  await dialog().waitFor();
  await button('确定').tap();
  expect(listSent('user.sign')).toHaveLength(1);

  await button('退出').tap();
  await closeAlert('确定要退出登录?');
  await button('我的').tap();
  await page.getByPlaceholder('会员账号').waitFor();
});

it('tells of a newer version only what the host has answered', async () => {
  const open = async (answer: string) => {
    await page.evaluate(`hostShell = { invoke: async () => ${answer} }`);
    await button('版本信息').tap();
    await page.getByText('当前版本：1').waitFor();
  };
  await button('更多设置').tap();
  await open(`({ needUpdate: 'true', versionString: '2.1.0', lastVersion: 35, filePath: '' })`);
  await page.getByText('发现新版本：2.1.0(35)').waitFor();
  await button('点击立即更新').tap();
  await closeAlert('启动升级失败');
  await button('返回').last().tap();
  await open('({ needUpdate: true })');
  await page.getByText('已经是最新版本').waitFor();
  await button('返回').last().tap();
  await open('Promise.reject()');
  await page.waitForTimeout(200);
  expect(await page.getByText('已经是最新版本').count()).toBe(0);
});
