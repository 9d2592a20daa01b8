import type { Page, Request } from 'playwright-core';
import { loadEnv } from 'vite';
import { beforeEach, describe, expect, it } from 'vitest';
import { decryptText } from '../src/server/cipher';
import { provideClient } from './browser';

const { CLIENT_CIPHER_KEY = '' } = loadEnv('development', process.cwd(), 'CLIENT_');
const password = 'Play2027';

interface Call {
  readonly method: string;
  readonly sid?: string;
}

const readCall = (request: Request): Call | undefined => {
  const text = new URLSearchParams(request.postData() ?? '').get('requestBody');
  return text ? JSON.parse(decryptText(text, CLIENT_CIPHER_KEY)) : undefined;
};

const client = provideClient();
let page: Page;
/** What the client has said since the page was opened: the calls that it made and the lines that it logged. */
let calls: Call[];
let log: string[];

beforeEach(async () => {
  await page?.context().close();
  await client.control({ reset: true });
  calls = [];
  log = [];
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const myTab = () => page.locator('nav').getByRole('button', { name: '我的', exact: true });
const field = (hint: string) => page.getByPlaceholder(hint);
const fieldValues = () =>
  page
    .locator('form input:not([type="checkbox"])')
    .evaluateAll((all: HTMLInputElement[]) => all.map((one) => one.value));
const countCalls = (method: string) => calls.filter((call) => call.method === method).length;
const readSession = () => page.evaluate(() => localStorage.getItem('RuntimeKey.sessionId'));

const openLogin = async () => {
  page = await client.open('/discovery');
  // What the platform tells everybody at the start would lie over the main screen.
  await page.evaluate(() => {
    localStorage.setItem('RuntimeKey.alreadyShowNoticeAlert', 'true');
    localStorage.setItem('RuntimeKey.alreadyShowWeakPasswordAlert', 'true');
  });
  page.on('console', (line) => log.push(line.text()));
  page.on('request', (request) => {
    const call = readCall(request);
    if (call) calls.push(call);
  });
  await page.goto(client.url);
  await myTab().tap();
  await field('会员账号').waitFor();
};

/** Reads a dialog and presses its 确定. */
const agree = async (message: string) => {
  await page.locator('dialog:modal', { hasText: message }).waitFor();
  await button('确定').last().tap();
  await page.getByText(message).waitFor({ state: 'detached' });
};

/** Types what the present picture shows. */
const typeCaptcha = async (hint: string) => {
  await page.locator('[aria-label="刷新验证码"][aria-busy="false"] img').waitFor();
  await field(hint).fill(String(await client.control({ captcha: true })));
};

/** Runs a piece of code as a page of the client would. */
const run = (code: string) =>
  page.evaluate(`(async () => {
    const { OauthApi } = await import('/src/server/apis/OauthApi.ts');
    const { RuntimeData } = await import('/src/device/RuntimeData.ts');
    ${code}
  })()`);

it('registers a visitor, who is remembered until the logout and can log in again', async () => {
  await client.control({ setting: 'USER_LOGIN', value: { needCaptcha: true } });
  await client.control({
    setting: 'USER_REGISTER',
    value: { openUserRegister: true, openCaptcha: true, requiredMobile: true },
  });
  await openLogin();
  await button('立即注册').tap();
  await field('请输入4-12个英文字母或者数字').fill('新人');
  await button('立即注册').tap();
  await page.getByText('会员账号只能是4-12个英文字母或者数字，不可以使用中文').waitFor();
  expect(await page.getByText('不能为空').count()).toBe(4);
  expect(countCalls('regist')).toBe(0);

  await field('请输入4-12个英文字母或者数字').fill('newcomer_1');
  await field('请输入8位以上大小写字母数字组合').fill('simple');
  await field('请再次输入登录密码').fill('simple');
  await field('请输入常用手机号').fill('13800000000');
  await field('请输入验证码').fill('wrong');
  await button('立即注册').tap();
  await agree('验证码错误');
  expect(await fieldValues()).toEqual(['newcomer_1', 'simple', 'simple', '13800000000', '']);

  await typeCaptcha('请输入验证码');
  await button('立即注册').tap();
  await agree('登录密码至少8个字符');
  expect(await fieldValues()).toEqual(['newcomer_1', '', '', '13800000000', '']);

  await field('请输入8位以上大小写字母数字组合').fill(password);
  await field('请再次输入登录密码').fill(password);
  await typeCaptcha('请输入验证码');
  await button('立即注册').tap();
  await expect.poll(readSession).toBeTruthy();
  await page.getByText('用户注册').waitFor({ state: 'detached' });

  await page.reload();
  await myTab().tap();
  await button('退出').tap();
  await agree('确定要退出登录?');
  await expect.poll(readSession).toBeNull();

  await page.reload();
  await myTab().tap();
  await field('会员账号').fill('newcomer_1');
  await field('登录密码').fill(password);
  await typeCaptcha('验证码');
  await field('验证码').press('Enter');
  await expect.poll(readSession).toBeTruthy();
  await field('会员账号').waitFor({ state: 'detached' });
});

describe('the login', () => {
  it('asks for the dynamic code and keeps its secrets to itself', async () => {
    await openLogin();
    const readCode = async () => String(await client.control({ dynamicCode: 'linxia' }));
    await run(`
      const params = { userName: 'linxia', loginPassword: '${password}', captcha: '' };
      RuntimeData.set('sessionId', (await OauthApi.login(params)).sid);
      const newpwd = '246810';
      await OauthApi.saveWithdrawPassword({ oldpwd: '', newpwd, repwd: newpwd, googleCode: '' });
      await OauthApi.getGoogleSecretKey({ withdrawPassword: newpwd });
    `);
    await run(`
      await OauthApi.bindGoogleSecretKey('${await readCode()}');
      RuntimeData.remove('sessionId');
    `);

    await field('会员账号').fill('linxia');
    await field('登录密码').fill(password);
    await button('登录').tap();
    const code = page.getByLabel('请输入6位动态验证码');
    await code.fill('12345');
    await button('确定').tap();
    await page.getByRole('alert').filter({ hasText: '请输入6位动态验证码' }).waitFor();
    expect(countCalls('google.code.login')).toBe(0);

    const right = await readCode();
    const wrong = right === '111111' ? '222222' : '111111';
    await code.fill(wrong);
    await button('确定').tap();
    await agree('动态验证码错误');
    const shown = await page.locator('body').innerText();

    await code.press('End');
    for (const _ of wrong) await code.press('Backspace');
    await code.pressSequentially(right);
    await client.control({ fault: 'delay', method: 'google.code.login', seconds: 1 });
    await button('确定').tap();
    await page.locator('dialog').getByText('请稍后...').tap({ force: true });
    await expect.poll(readSession).toBeTruthy();
    expect(countCalls('google.code.login')).toBe(2);
    await field('会员账号').waitFor({ state: 'detached' });

    const { sid = '' } = calls.find((call) => call.method === 'google.code.login') ?? {};
    const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
    const traces = [...log, shown, stored, page.url()].join('\n');
    expect(sid).not.toBe('');
    for (const secret of [sid, password, right]) expect(traces).not.toContain(secret);
  });

  it('is sent once, however often it is pressed, and keeps what was typed when it fails', async () => {
    await openLogin();
    await field('会员账号').fill('linxia');
    await field('登录密码').fill('mistaken');
    await client.control({ fault: 'delay', method: 'login', seconds: 1 });
    const pressTwice = (element: HTMLElement) => {
      element.click();
      element.click();
    };
    await button('登录').evaluate(pressTwice);
    await button('请稍后...').evaluate(pressTwice);
    await field('登录密码').press('Enter');
    await agree('会员账号或登录密码错误');
    expect(countCalls('login')).toBe(1);
    expect(await fieldValues()).toEqual(['linxia', 'mistaken']);
  });

  it('is forgotten when the visitor has left the page before the answer', async () => {
    await openLogin();
    await field('会员账号').fill('linxia');
    await field('登录密码').fill(password);
    await client.control({ fault: 'delay', method: 'login', seconds: 1 });
    const answer = page.waitForResponse(
      (response) => readCall(response.request())?.method === 'login',
    );
    await button('登录').tap();
    await button('返回').tap();
    await answer;
    await page.waitForTimeout(200);
    expect(await readSession()).toBeNull();
  });
});

it('offers another try for a picture code and for a form that could not be loaded', async () => {
  await client.control({
    setting: 'USER_REGISTER',
    value: { openUserRegister: true, openCaptcha: true },
  });
  await openLogin();
  await page.waitForLoadState('networkidle');
  await client.control({ fault: 'status', method: 'get.config', times: 1 });
  await client.control({ fault: 'garbage', method: 'get.captcha', times: 1 });
  await button('立即注册').tap();
  await page.getByText('网络异常，请稍后再试').waitFor();
  await button('刷新').tap();
  const picture = button('刷新验证码');
  await picture.locator('svg').waitFor();
  await picture.tap();
  await picture.locator('img[data-old="false"]').waitFor();
  expect(await picture.locator('svg').count()).toBe(0);
});

it('asks for the picture code after a refusal when it could not know before that one is wanted', async () => {
  await client.control({ setting: 'USER_LOGIN', value: { needCaptcha: true } });
  page = await client.open('/');
  await myTab().waitFor();
  await page.waitForLoadState('networkidle');
  await client.control({ fault: 'status', method: 'get.config', times: 1 });
  await myTab().tap();
  await field('会员账号').fill('linxia');
  await field('登录密码').fill(password);
  await button('登录').tap();
  await agree('验证码错误');
  await typeCaptcha('验证码');
  await button('登录').tap();
  await expect.poll(readSession).toBeTruthy();
});

it('lets a visitor try the client under a name that is given', async () => {
  await openLogin();
  await button('免费试玩').tap();
  await button('试玩登录').tap();
  await page.getByText('请输入密码').waitFor();
  await field('试玩账号登录密码').fill('any');
  await button('试玩登录').tap();
  await expect.poll(readSession).toBeTruthy();
  await page.locator('[aria-current]', { hasText: '我的' }).waitFor();
});
