import { beforeEach, describe, expect, it } from 'vitest';
import { open, page } from './browser';
import { arrive, button, dialog, press, seeNoDialog, seeToast } from './hands';

beforeEach(() => open('/dev/controls.html?only=Menus'));

it.each([
  ['a sheet', '消息', '转发'],
  ['a drawer', '侧栏', '群友2'],
])('%s returns the choice, or nothing when it is cancelled', async (_, opener, choice) => {
  const openMenu = async () => {
    await press(opener);
    // Taps beside the menu are ignored until it has opened.
    await dialog().waitFor();
    await arrive();
  };
  await openMenu();
  await press(choice);
  await seeToast(choice);
  for (const leave of [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    () => page.touchscreen.tap(20, 300),
  ]) {
    await openMenu();
    await leave();
    await seeToast('没有选择');
    await seeNoDialog();
  }
});

it("copies from a drawer where the clipboard API is refused, as in Android's web view", async () => {
  // The browser refuses all other permissions.
  await page.context().grantPermissions(['clipboard-read']);
  await press('侧栏');
  await press('复制');
  await seeToast('复制成功');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('1000000286');
});

it('blocks the page under a drop-down until that closes', async () => {
  const findFocused = () => page.evaluate(() => document.activeElement?.textContent);
  for (const leave of [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    () => page.touchscreen.tap(60, 300),
  ]) {
    await press('汇总');
    await button('体育').waitFor();
    await page.getByText('福利红包').focus();
    expect(await findFocused()).toContain('体育');
    await leave();
    await button('体育').waitFor({ state: 'detached' });
    expect(await findFocused()).toBe('汇总');
  }
});

describe('a long press', () => {
  const hold = async (name: string, { movesBy = 0, isReported = false } = {}) => {
    await button(name).tap({ trial: true });
    const box = await button(name).boundingBox();
    const x = (box?.x ?? 0) + 20;
    const y = (box?.y ?? 0) + 20;
    const touch = await page.context().newCDPSession(page);
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
    if (movesBy)
      await touch.send('Input.dispatchTouchEvent', {
        type: 'touchMove',
        touchPoints: [{ x, y: y + movesBy }],
      });
    if (isReported) await button(name).dispatchEvent('contextmenu');
    if (movesBy) await page.waitForTimeout(800);
    else await page.locator('dialog:modal').waitFor();
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };

  it.each([
    ['on phones that report it', true],
    ["on iPhones, which don't", false],
  ])('opens a menu and is no tap, unless the finger moves, %s', async (_, isReported) => {
    await hold('长按', { isReported });
    await press('取消');
    await seeToast('没有选择');
    await hold('长按', { movesBy: 30 });
    expect(await page.locator('dialog:modal').count()).toBe(0);
    expect(await page.getByText('点按').count()).toBe(0);
    await press('长按');
    await seeToast('点按');
  });
});
