import { beforeEach, expect, it } from 'vitest';
import { open, page } from './browser';
import { press, seeToast } from './hands';

beforeEach(() => open('/dev/controls.html?only=Menus'));

it.each([
  ['a sheet', '消息', '转发'],
  ['a drawer', '侧栏', '群友2'],
])('%s gives the choice, and nothing when it is left', async (_, opener, choice) => {
  const openMenu = async () => {
    await press(opener);
    // Only then does a tap beside it count.
    await page.waitForTimeout(350);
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
    expect(await page.locator('dialog:modal').count()).toBe(0);
  }
});
