import { beforeEach, describe, expect, it } from 'vitest';
import { open, page } from './browser';
import {
  arrive,
  button,
  field,
  holdAnimations,
  press,
  pressTwice,
  seeNoDialog,
  tap,
} from './hands';

beforeEach(async () => {
  await open('/dev/controls.html?only=SecretsAndNumbers', { width: 360, height: 640 });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button('转账').waitFor();
});

const keyboard = () => page.getByRole('group', { name: '数字键盘' });
const select = (name: string, start: number, end = start) =>
  field(name).evaluate(
    (input: HTMLInputElement, range) => input.setSelectionRange(range[0] ?? 0, range[1] ?? 0),
    [start, end],
  );
const pressKeys = async (keys: string) => {
  for (const key of keys) await press(key === '<' ? '删除' : key);
};
const paste = async (name: string, text: string) => {
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
  await field(name).focus();
  await page.keyboard.press('Control+V');
  return field(name).inputValue();
};
const readClipboard = () => page.evaluate(() => navigator.clipboard.readText());

describe('the number keyboard', () => {
  it('types and deletes at the caret and over a selection, together with a real one', async () => {
    await tap(field('单注'));
    await select('单注', 1, 3);
    await pressKeys('9');
    expect(await field('单注').inputValue()).toBe('194');
    await pressKeys('<0');
    await page.keyboard.type('x.5');
    expect(await field('单注').inputValue()).toBe('1054');
    await select('单注', 0, 3);
    await pressKeys('<');
    await pressKeys('7');
    expect(await field('单注').inputValue()).toBe('74');
    await pressKeys('123456789');
    expect(await field('单注').inputValue()).toBe('71234564');
  });

  it('types an amount with one point and two decimals at most', async () => {
    await tap(field('转账金额'));
    await pressKeys('.5.67');
    expect(await field('转账金额').inputValue()).toBe('0.56');
    await select('转账金额', 1);
    await page.keyboard.type('e2,');
    expect(await field('转账金额').inputValue()).toBe('02.56');
    await pressKeys('3');
    expect(await field('转账金额').inputValue()).toBe('023.56');
  });

  it('accepts a key before the previous one is released', async () => {
    await tap(field('追号期数'));
    await keyboard().waitFor();
    // The keys ignore the first moment.
    await arrive();
    const touch = await page.context().newCDPSession(page);
    const places = await Promise.all(['1', '3'].map((key) => button(key).boundingBox()));
    const [left, right] = places.map((box, id) => ({
      x: (box?.x ?? 0) + 9,
      y: (box?.y ?? 0) + 9,
      id,
    }));
    if (!left || !right) throw new Error('The keyboard has no keys');
    const send = (type: 'touchStart' | 'touchEnd', touchPoints: (typeof left)[]) =>
      touch.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', [left]);
    await send('touchStart', [left, right]);
    await send('touchEnd', [right]);
    await send('touchEnd', []);
    await expect.poll(() => field('追号期数').inputValue()).toBe('13');
  });

  it('types nothing after 完成', async () => {
    await tap(field('单注'));
    await keyboard().waitFor();
    // The keys ignore the first moment.
    await arrive();
    // On a busy machine, the second tap would hit what the sliding keyboard has uncovered.
    await keyboard().evaluate((pad: HTMLElement) => {
      pad.style.animationDelay = '2s';
    });
    const before = await field('单注').inputValue();
    const [done, key] = await Promise.all(['完成', '2'].map((name) => button(name).boundingBox()));
    for (const { x, y } of [done, key].filter((box) => !!box))
      await page.touchscreen.tap(x + 9, y + 9);
    await keyboard().waitFor({ state: 'detached' });
    expect(await field('单注').inputValue()).toBe(before);
  });

  it('keeps the field visible, also after a switch to another one', async () => {
    const isInView = async (name: string) => {
      const [box, pad] = await Promise.all([
        field(name).boundingBox(),
        keyboard().last().boundingBox(),
      ]);
      return (box?.y ?? 999) + (box?.height ?? 0) < (pad?.y ?? 0);
    };
    await tap(field('追号期数'));
    await expect.poll(() => isInView('追号期数')).toBe(true);
    await press('收起键盘');
    await tap(field('单注'));
    await page.waitForTimeout(400);
    await tap(field('追号期数'));
    await expect.poll(() => isInView('追号期数')).toBe(true);
    expect(await keyboard().count()).toBe(1);
  });

  it.each([
    ['on a page', '追号期数'],
    ['in a dialog, which has moved', '单注金额'],
  ])('stays open after the second tap of a double tap %s', async (_, name) => {
    if (name === '单注金额') await press('投注确认');
    await arrive();
    const { x = 0, y = 0 } = (await field(name).boundingBox()) ?? {};
    const text = await field(name).inputValue();
    await holdAnimations();
    await page.touchscreen.tap(x + 20, y + 20);
    await keyboard().waitFor();
    await page.locator('[style*="--keyboard"]').first().waitFor({ state: 'attached' });
    await page.touchscreen.tap(x + 20, y + 20);
    expect(await field(name).evaluate((input) => input === document.activeElement)).toBe(true);
    expect(await field(name).inputValue()).toBe(text);
  });

  it('works inside a dialog, keeps it visible and closes before it', async () => {
    await press('投注确认');
    await tap(field('单注金额'));
    await pressKeys('5');
    expect(await field('单注金额').inputValue()).toBe('205');
    const [confirm, pad] = await Promise.all([
      button('立即购买').boundingBox(),
      keyboard().boundingBox(),
    ]);
    expect((confirm?.y ?? 999) + (confirm?.height ?? 0)).toBeLessThan(pad?.y ?? 0);

    await page.goBack();
    await keyboard().waitFor({ state: 'detached' });
    expect(await page.locator('dialog[open]').count()).toBe(1);

    await tap(field('单注金额'));
    await keyboard().waitFor();
    // One tap is enough, although it also closes the keyboard and so moves the dialog.
    await press('立即购买');
    await seeNoDialog();
  });
});

describe('a paste', () => {
  it.each([
    ['验证码', '98-76 54 321', '987654'],
    ['密码', 'ab12', '12'],
    ['追号期数', '1,250.50元', '125'],
    ['转账金额', '1,250.50元', '1250.50'],
  ])('into %s of %s gives %s', async (name, text, taken) => {
    expect(await paste(name, text)).toBe(taken);
  });

  it('never copies a masked text', async () => {
    await paste('密码', '12345');
    await page.evaluate(() => navigator.clipboard.writeText('earlier'));
    for (const keys of ['Control+A', 'Control+C', 'Control+X']) await page.keyboard.press(keys);
    expect(await readClipboard()).toBe('earlier');
    await paste('验证码', '12345');
    await page.keyboard.press('Control+C');
    expect(await readClipboard()).toBe('12345');
  });
});

describe('the boxes for a code', () => {
  it('are emptied by the first new digit after they were full', async () => {
    await tap(field('验证码'));
    await page.keyboard.type('123456');
    await tap(field('验证码'));
    await arrive();
    await page.keyboard.type('65');
    expect(await field('验证码').inputValue()).toBe('65');
  });

  it('offer the clipboard after a double tap, until the phone refuses to read it', async () => {
    const openMenu = async (name: string) => {
      await field(name).dblclick();
      // The boxes do this by themselves shortly after a focus.
      await field(name).dispatchEvent('input');
    };
    await page.evaluate(() => navigator.clipboard.writeText('12-34 5678'));
    await openMenu('验证码');
    expect(await button('复制').count()).toBe(0);
    await press('粘贴');
    await expect.poll(() => field('验证码').inputValue()).toBe('123456');
    await openMenu('验证码');
    await press('复制');
    await expect.poll(readClipboard).toBe('123456');

    await openMenu('密码');
    expect(await button('复制').count()).toBe(0);
    await page.evaluate(() => {
      navigator.clipboard.readText = () => Promise.reject();
    });
    await press('粘贴');
    await page.getByText('粘贴失败，请重试').waitFor();
    await openMenu('密码');
    expect(await button('粘贴').count()).toBe(0);
  });
});

describe('a payment that may need a dynamic code', () => {
  const payments = () => page.getByLabel('已转账').textContent();

  it('is not sent when the check for a code fails', async () => {
    await press('失败');
    await press('转账');
    await page.getByText('网络异常，请稍后再试').waitFor();
    await press('确定');
    await seeNoDialog();
    expect(await payments()).toBe('');
  });

  it('is sent once after a double tap, with the code in the field', async () => {
    await pressTwice('转账');
    const code = field('请输入6位动态验证码');
    await code.fill('12345');
    await press('确定');
    await page.getByRole('alert').getByText('请输入6位动态验证码').waitFor();
    await tap(code);
    await page.keyboard.type('9');
    await pressTwice('确定');
    await expect.poll(payments).toBe('123459');
    await page.waitForTimeout(500);
    expect(await payments()).toBe('123459');
  });
});

it('checks for a payment password until the server answers, and again after one may have been set', async () => {
  // The dialog covers these buttons.
  const answerWith = (answer: string) =>
    page.getByText(answer, { exact: true }).dispatchEvent('click');
  await answerWith('失败');
  await press('提款密码');
  await button('网络异常，请稍后再试').waitFor();
  await answerWith('未设置');
  await press('网络异常，请稍后再试');
  await page.getByText('您还没有设置提现密码，无法操作').waitFor();
  await press('立即设置');
  await answerWith('已设置');
  await page.goBack();
  await field('请输入提款密码').fill('12345');
  await press('确定');
  await page.getByText('请输入6位提款密码').waitFor();
  await field('请输入提款密码').fill('123456');
  await press('确定');
  await page.getByText('6位密码', { exact: true }).waitFor();
});
