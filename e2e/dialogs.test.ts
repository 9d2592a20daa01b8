import type { Locator } from 'playwright-core';
import { beforeEach, describe, expect, it } from 'vitest';
import { open, page } from './browser';
import { arrive, button, dialog, holdAnimations, press, pressTwice, seeNoDialog } from './hands';

beforeEach(async () => {
  await open('/dev/controls.html?only=Dialogs');
  await button('询问').waitFor();
  await run('window.calls = 0; window.count = () => { calls += 1 };');
});

const texts = () => page.locator('dialog[open]').allInnerTexts();

/** Runs code in the page, with the functions that the section of dialogs puts on `window`. */
const run = (code: string) => page.evaluate(`(() => { ${code} })()`);

const countCalls = () => page.evaluate('window.calls');

describe('a dialog', () => {
  it('can be closed by its handle, once, even under another dialog', async () => {
    await run(`
      window.box = Modal.loading({ text: '提交中' });
      Modal.alert('上面', { callBack: count });
    `);
    await expect.poll(texts).toEqual(['提交中', expect.stringContaining('上面')]);
    await run('box.close(); box.close();');
    await expect.poll(texts).toEqual([expect.stringContaining('上面')]);
    await press('确定');
    await expect.poll(texts).toEqual([]);
    expect(await countCalls()).toBe(1);
    await run(`window.later = Modal.alert('以后'); box.close();`);
    await expect.poll(texts).toEqual([expect.stringContaining('以后')]);
    await run('later.close()');
  });

  it.each([
    ['an alert', `Modal.alert('在', { callBack: count })`, true, true],
    [
      'a strict alert',
      `Modal.alert('在', { callBack: count, barrierDismissible: false })`,
      true,
      false,
    ],
    ['a question', `Modal.confirm('在', { okCallback: count, cancelCallback: count })`, true, true],
    [
      'a strict waiting box',
      `Modal.loading({ text: '在', barrierDismissible: false })`,
      false,
      false,
    ],
    [
      'a betting notice',
      `openConfirmDialog({ title: '在', body: '', canclePressed: count })`,
      false,
      false,
    ],
  ])(
    '%s can be closed only in the allowed ways, without a callback',
    async (_, open, byBack, byTap) => {
      const leave = async (step: () => Promise<unknown>, closes: boolean) => {
        await run(`window.box = ${open};`);
        await dialog().waitFor();
        await arrive();
        await step();
        if (!closes) {
          await page.waitForTimeout(100);
          await step();
          await page.waitForTimeout(100);
          expect(await dialog().count()).toBe(1);
          await run('box.close()');
        }
        await seeNoDialog();
        expect(await countCalls()).toBe(0);
      };
      await leave(() => page.goBack(), byBack);
      await leave(() => page.keyboard.press('Escape'), byBack);
      await leave(() => page.touchscreen.tap(200, 40), byTap);
    },
  );

  it.each([true, false])(
    'returns the focus to where it was before a chain of dialogs (inert: %s)',
    async (hasInert) => {
      // Chrome 100 and Safari 15.4 don't know the attribute.
      if (!hasInert)
        await run(`
        const { setAttribute } = Element.prototype;
        Element.prototype.setAttribute = function (name, value) {
          if (name !== 'inert') setAttribute.call(this, name, value);
        };
      `);
      await button('短提示').focus();
      await run(`Modal.confirm('一', { okCallback: () => Modal.alert('二') })`);
      await button('确定').press('Enter');
      await expect.poll(texts).toEqual([expect.stringContaining('二')]);
      await button('确定').press('Enter');
      await expect.poll(() => page.evaluate('document.activeElement.innerText')).toBe('短提示');
    },
  );

  it('ignores the second tap of the double tap that has opened it', async () => {
    await holdAnimations();
    await run(`Modal.confirm('全部转入？', { okCallback: count })`);
    await button('取消').focus();
    const { x = 0, y = 0 } = (await button('确定').boundingBox()) ?? {};
    await page.touchscreen.tap(x + 20, y + 20);
    expect(await countCalls()).toBe(0);
    expect(await page.evaluate('document.activeElement.innerText')).toBe('取消');
    await run('document.adoptedStyleSheets = []');
    await press('确定');
    await expect.poll(countCalls).toBe(1);
  });

  it('is hidden under another page, and closes with its own', async () => {
    await button('短提示').focus();
    await run(`
      pageStack.open('MainApp', {}, 'onTop');
      Modal.open('密码', { onClose: count });
    `);
    await expect.poll(texts).toEqual(['密码']);
    await run(`pageStack.open('Login', {}, 'onTop')`);
    await expect.poll(texts).toEqual([]);
    // Elements of a covered page lose the focus.
    await run('document.activeElement.blur()');
    await page.goBack();
    await expect.poll(texts).toEqual(['密码']);
    expect(await countCalls()).toBe(0);
    await run(`pageStack.open('MainApp', {}, 'replaceRoot')`);
    await expect.poll(texts).toEqual([]);
    expect(await countCalls()).toBe(1);
    await expect.poll(() => page.evaluate('document.activeElement.innerText')).toBe('短提示');
    await run('pageStack.clear()');
  });

  it('that fails to render closes alone, with a message', async () => {
    await run(`window.box = Modal.alert('下面'); Modal.open({ no: 'text' })`);
    await page.getByText('加载失败，请重试').waitFor();
    await expect.poll(texts).toEqual([expect.stringContaining('下面')]);
    await run('box.close()');
  });

  it('has toasts that give way to the next field', async () => {
    await run(`showToast('更新密码成功', 'long')`);
    const toast = page.getByText('更新密码成功');
    const readBox = async (target: Locator) => {
      const { y = 0, height = 0 } = (await target.boundingBox()) ?? {};
      return { top: y, bottom: y + height };
    };
    const { top } = await readBox(toast);
    await run(`
      const field = document.body.appendChild(document.createElement('input'));
      field.style = 'position: fixed; top: ${top}px';
      field.focus();
    `);
    const field = await readBox(page.locator('input').last());
    await expect
      .poll(async () => {
        const { top, bottom } = await readBox(toast);
        return bottom <= field.top || top >= field.bottom;
      })
      .toBe(true);
  });

  it('is below toasts', async () => {
    await run(`window.box = Modal.alert('下面'); showToast('请输入金额', 'long')`);
    const toast = page.getByText('请输入金额');
    await toast.waitFor();
    expect(await toast.evaluate((element) => element.closest('dialog')?.matches(':modal'))).toBe(
      true,
    );
    await run('box.close()');
  });
});

it('sends once for two quick presses, shows a failure and can be retried', async () => {
  await pressTwice('付款');
  await button('请稍后...').evaluate((element: HTMLElement) => element.click());
  await expect.poll(texts).toEqual([expect.stringContaining('已付款')]);
  await press('确定');
  await pressTwice('付款');
  await expect.poll(texts).toEqual([expect.stringContaining('余额不足')]);
  await page.getByText('已发送2次').waitFor({ state: 'attached' });
  await press('确定');
  await pressTwice('付款');
  await expect.poll(texts).toEqual([expect.stringContaining('已付款')]);
});

describe('saving pictures', () => {
  const save = async (path: string, answer: { contentType: string; body: string }) => {
    await page.route(`**/${path}`, (route) => route.fulfill(answer));
    await run(`saveImage2Photo('/${path}')`);
    await press('保存');
  };
  const picture = { contentType: 'image/jpeg', body: 'picture' };
  const failure = '保存图片失败，请确定手机有可读写相册权限！';

  it('gives them an extension that albums know, and saves nothing else', async () => {
    const saved = page.waitForEvent('download');
    await save('good.htm?id=7', picture);
    expect((await saved).suggestedFilename()).toMatch(/\.jpe?g$/);
    await page.getByText('图片已开始下载，请到相册或下载内容中查看').waitFor();
    await save('lost.jpg', { contentType: 'text/html', body: 'Please log in to this network' });
    await page.getByText(failure).waitFor();
  });

  it('puts them into the album in a native shell, and reports a failure', async () => {
    await run(`
      window.album = [];
      window.hostShell = {
        async invoke(...call) {
          if (album.length > 0) throw new Error('full');
          album.push(call);
        },
      };
    `);
    await save('good.jpg', picture);
    await page.getByText('保存图片成功，请到相册中查看').waitFor();
    expect(await page.evaluate('album')).toEqual([
      [expect.any(String), 'savePicture', { type: 'image/jpeg', data: btoa('picture') }],
    ]);
    await save('good.jpg', picture);
    await page.getByText(failure).waitFor();
  });
});
