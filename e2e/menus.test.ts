import type { Page } from 'playwright-core';
import { beforeAll, expect, it } from 'vitest';
import { provideClient } from './browser';

const client = provideClient();
let page: Page;

beforeAll(async () => {
  page = await client.open('/dev/controls.html?only=Menus');
});

const button = (name: string) => page.getByRole('button', { name, exact: true });

it.each([
  ['a sheet', '消息', '转发'],
  ['a drawer', '侧栏', '群友2'],
])('%s gives the choice, and nothing when it is left', async (_, opener, choice) => {
  const open = async () => {
    await button(opener).tap();
    // Only then does a tap beside it count.
    await page.waitForTimeout(350);
  };
  await open();
  await button(choice).tap();
  await page.getByRole('alert').getByText(choice).waitFor();
  for (const leave of [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    () => page.touchscreen.tap(20, 300),
  ]) {
    await open();
    await leave();
    await page.getByRole('alert').getByText('没有选择').waitFor();
    expect(await page.locator('dialog:modal').count()).toBe(0);
  }
});
