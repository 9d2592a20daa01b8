import { beforeEach, describe, expect, it } from 'vitest';
import { computeDynamicCode } from '../sandbox/state/dynamicCode';
import { calls, control, log, open, page } from './browser';
import {
  agree,
  button,
  dialog,
  field,
  holdAnswer,
  main,
  openTab,
  press,
  pressTwice,
  seeNoDialog,
  seeToast,
  type,
  typeCode,
} from './hands';

const password = 'Play2027';

beforeEach(async () => {
  await open('/', { width: 360, height: 640, member: 'linxia' });
  await openCentre();
});

/** Reads the store, which pages don't expose, by searching all objects in memory. */
const readStore = async () => {
  const session = await page.context().newCDPSession(page);
  const { result } = await session.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
  });
  const state = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId ?? '',
    functionDeclaration: `function () {
      return JSON.stringify(this.find((one) => one.getState && one.dispatch).getState());
    }`,
  });
  return String(state.result.value);
};

const listSent = (method: string) => calls.filter((call) => call.method === method);

const openCentre = async () => {
  await openTab('我的');
  await page.getByText('用户中心').waitFor();
};

const logIn = async (loginPassword: string) => {
  await type({ 会员账号: 'linxia', 登录密码: loginPassword });
  await press('登录');
};

const openSetting = async (name: string) => {
  await press('更多设置');
  await press(name);
};

const typePaymentPassword = async (digits: string) => {
  await field('请设置提现密码').pressSequentially(digits);
  await field('请再次填写以确认').pressSequentially(digits);
  await press('保存提款密码');
};

const setPaymentPassword = async (digits: string) => {
  await typePaymentPassword(digits);
  await seeToast('更新密码成功，下次请使用新提款密码');
};

it('changes the login password, logs out at once and then accepts only the new password', async () => {
  await openSetting('修改登录密码');
  await type({ 原登录密码: 'Mistaken1', 新登录密码: 'Better2027 ' });
  expect(await button('修改登录密码').isDisabled()).toBe(true);
  await type({ 确认密码: 'Better2027 ' });
  await press('修改登录密码');
  await agree('原登录密码错误');
  expect(await field('新登录密码').inputValue()).toBe('Better2027 ');

  await type({ 原登录密码: password });
  await control({ fault: 'delay', method: 'save.login.password', seconds: 0.5 });
  await pressTwice('修改登录密码');
  await seeToast('更新密码成功，下次请使用新密码登录');
  expect(listSent('save.login.password').map(({ oldpwd, newpwd }) => [oldpwd, newpwd])).toEqual([
    ['Mistaken1', 'Better2027 '],
    [password, 'Better2027 '],
  ]);

  await control({ fault: 'hang', method: 'logout' });
  await press('退出登录');
  await agree('确定要退出登录?');
  await button('首页').waitFor();
  await expect.poll(() => listSent('logout')[0]?.sessionId).toBeTruthy();
  await page.reload();
  await openTab('我的');
  await logIn(password);
  await agree('会员账号或登录密码错误');
  await logIn('Better2027 ');
  await field('会员账号').waitFor({ state: 'detached' });
  await openCentre();
});

it('changes nothing when the member closes the waiting box before the answer', async () => {
  await openSetting('修改登录密码');
  await type({ 原登录密码: password, 新登录密码: 'Better2027', 确认密码: 'Better2027' });
  const letGo = await holdAnswer('is.enable.google.code');
  await press('修改登录密码');
  await dialog('数据加载中').waitFor();
  await page.goBack();
  await button('修改登录密码').waitFor();
  await letGo();
  await press('返回');
  await button('修改登录密码').waitFor();
  expect(listSent('save.login.password')).toHaveLength(0);
});

it('sets a payment password of six digits after checking the old one', async () => {
  await openSetting('修改提款密码');
  await field('请设置提现密码').pressSequentially('24681');
  expect(await field('请再次填写以确认').count()).toBe(0);
  await field('请设置提现密码').pressSequentially('0');
  await field('请再次填写以确认').pressSequentially('246811');
  await pressTwice('保存提款密码');
  await agree('请两次输入相同的6位数字密码');
  await field('请再次填写以确认').press('End');
  await field('请再次填写以确认').press('Backspace');
  await press('保存提款密码');
  await seeToast('请输入6位提款密码');
  expect(listSent('save.withdraw.password')).toHaveLength(1);
  await typeCode('请再次填写以确认', '246810');
  await press('保存提款密码');
  await seeToast('更新密码成功，下次请使用新提款密码');

  await press('修改提款密码');
  await field('请输入提现密码，以验证身份').pressSequentially('111111');
  await seeToast('提款密码错误');
  await typeCode('请输入提现密码，以验证身份', '246810');
  // The password is changed, but the answer is lost.
  await control({ fault: 'status', method: 'save.withdraw.password', after: true, times: 1 });
  await typePaymentPassword('135790');
  await agree('暂时无法确认是否修改成功');
  expect(listSent('verify.withdraw.password')).toHaveLength(2);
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
    await press('获取');
    await press('立即设置');
    await setPaymentPassword('246810');
    await field('请输入提款密码').pressSequentially('246810');
    await press('确定');
    return readSecret();
  };

  it('is bound with the shown secret, required at the login, shown again and unbound', async () => {
    const secret = await startBinding();
    await press('确定');
    await seeToast(code);
    expect(listSent('bind.google.secret.key')).toHaveLength(0);
    await field(code).pressSequentially('000000');
    await press('确定');
    await seeToast('动态验证码错误');
    await typeCode(code, computeDynamicCode(secret));
    await press('确定');
    await page.getByText('您已绑定动态验证码').waitFor();

    await press('返回');
    await press('退出登录');
    await agree('确定要退出登录?');
    await openTab('我的');
    await logIn(password);
    await field(code).pressSequentially(computeDynamicCode(secret));
    await press('确定');
    await field('会员账号').waitFor({ state: 'detached' });
    await openCentre();

    await openSetting('绑定动态验证码');
    await press('查看');
    await field(code).pressSequentially(computeDynamicCode(secret));
    await press('确定');
    expect(await readSecret()).toBe(secret);
    await press('关闭');
    await press('关闭');
    await field(code).pressSequentially(computeDynamicCode(secret));
    await press('确定');
    await button('获取').waitFor();

    const stored = await page.evaluate(() =>
      JSON.stringify([localStorage, sessionStorage, history.state]),
    );
    const kept = (await readStore()) + stored;
    expect(kept).toContain('linxia');
    const traces = [kept, page.url(), ...log].join('\n');
    for (const text of [secret, password, '246810']) expect(traces).not.toContain(text);
  });

  it('counts as bound after a lost answer, and keeps its help if its state fails to load', async () => {
    const secret = await startBinding();
    await field(code).pressSequentially(computeDynamicCode(secret));
    await control({
      fault: 'status',
      method: 'bind.google.secret.key',
      after: true,
      times: 1,
    });
    await press('确定');
    await seeNoDialog();
    await page.getByText('您已绑定动态验证码').waitFor();
    expect(await page.getByRole('alert').count()).toBe(0);

    await press('返回');
    await control({ fault: 'status', method: 'is.enable.google.code', times: 1 });
    await press('绑定动态验证码');
    await button('苹果下载').waitFor();
    await press('网络异常，请稍后再试');
    await button('查看').waitFor();
  });

  it('counts as bound when the dialog was closed before the answer', async () => {
    const secret = await startBinding();
    await field(code).pressSequentially(computeDynamicCode(secret));
    const bound = await holdAnswer('bind.google.secret.key');
    await press('确定');
    await press('取消');
    await bound();
    await page.getByText('您已绑定动态验证码').waitFor();

    const answer = await holdAnswer('get.google.secret.key');
    await press('查看');
    await field(code).pressSequentially(computeDynamicCode(secret));
    await press('确定');
    await press('取消');
    await seeNoDialog();
    await answer();
    expect(await page.locator('dialog').count()).toBe(0);
  });
});

it('registers the shown phone number, and offers a retry when the current one fails to load', async () => {
  await control({ fault: 'status', method: 'get.base.user.info', times: 1 });
  await openSetting('登记/修改手机号');
  await page.getByText('网络异常，请稍后再试').waitFor();
  await press('刷新');
  await field('手机号码：').fill('138 0000-000');
  await press('登记');
  await page.getByText('手机格式不正确！').waitFor();
  await field('手机号码：').fill('138 0000-0000 9');
  expect(await field('手机号码：').inputValue()).toBe('13800000000');
  await pressTwice('登记');
  await agree('提交号码成功');
  expect(listSent('save.baseUserInfo.contactMobile').map((call) => call.contactMobile)).toEqual([
    '86 13800000000',
  ]);
  await press('返回');
  await press('登记/修改手机号');
  await button('修改').waitFor();
  expect(await field('手机号码：').inputValue()).toBe('13800000000');
});

it("reloads the member's figures whenever the tab is selected, and signs in once", async () => {
  await page.getByText('10000.00').waitFor();
  await control({ fault: 'refuse', method: 'get.yeb.config', times: 1 });
  await press('首页');
  await page.reload();
  await press('我的');
  await press('刷新');
  await page.getByText('余额宝：0.00').waitFor();
  for (const [name, method] of [
    ['余额宝', 'get.yeb.config'],
    ['VIP礼金', 'get.vip.lv'],
  ] as const) {
    const before = listSent(method).length;
    await press(name);
    await press('返回');
    await expect.poll(() => listSent(method).length).toBe(before + 1);
  }

  const countLoads = () => listSent('get.new.message.count').length;
  const before = countLoads();
  await press('更多设置');
  await press('登录记录');
  await page.getByText('设备：Android').waitFor();
  await press('返回');
  await press('返回');
  await press('首页');
  await press('我的');
  await expect.poll(countLoads).toBe(before + 1);

  await pressTwice('签到');
  await dialog().waitFor();
  await press('确定');
  expect(listSent('user.sign')).toHaveLength(1);

  await press('退出');
  await agree('确定要退出登录?');
  await press('我的');
  await page.getByPlaceholder('会员账号').waitFor();
});

it('offers an update only if the host reports one, and claims nothing without an answer', async () => {
  const openWith = async (answer: string) => {
    await page.evaluate(`hostShell = { invoke: async () => ${answer} }`);
    await press('版本信息');
    await main().getByText('当前版本：1').waitFor();
  };
  await press('更多设置');
  await openWith(`({ needUpdate: 'true', versionString: '2.1.0', lastVersion: 35, filePath: '' })`);
  await page.getByText('发现新版本：2.1.0(35)').waitFor();
  await press('点击立即更新');
  await agree('启动升级失败');
  await press('返回');
  await openWith('({ needUpdate: true })');
  await page.getByText('已经是最新版本').waitFor();
  await press('返回');
  await openWith('Promise.reject()');
  await page.waitForTimeout(200);
  expect(await main().getByText('已经是最新版本').count()).toBe(0);
});
