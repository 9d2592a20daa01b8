import type { Locator } from 'playwright-core';
import { expect, vi } from 'vitest';
import { calls, control, page, pendingCalls, readCall } from './browser';

// Functions that find and use things on the open page. Of several matches, they take the topmost.

/** Skips closing pages and dialogs, which stay in the document for a moment, inert. */
const findTop = (matches: Locator) => matches.and(page.locator(':not([inert], [inert] *)')).last();

export const button = (name: string) => findTop(page.getByRole('button', { name, exact: true }));

export const heading = (name: string) => findTop(page.getByRole('heading', { name, exact: true }));

/** The content of the topmost page, below its title. */
export const main = () => findTop(page.getByRole('main'));

/** Finds a field by its label or placeholder. */
export const field = (name: string) =>
  findTop(
    page
      .getByLabel(name, { exact: true })
      .or(page.getByPlaceholder(name, { exact: true }))
      .and(page.locator('input, textarea, [contenteditable]')),
  );

export const dialog = (text = '') => page.locator('dialog:modal', { hasText: text }).last();

/** Waits until all dialogs have closed. */
export const seeNoDialog = () => page.locator('dialog').first().waitFor({ state: 'detached' });

const endMovements = () =>
  page.evaluate(() => {
    for (const movement of document.getAnimations())
      if (Number(movement.effect?.getComputedTiming().endTime) <= 500) movement.finish();
  });

/** Ends all transitions at once and waits for the page to settle. */
export const arrive = async () => {
  await endMovements();
  await page.evaluate(
    () => new Promise((rendered) => requestAnimationFrame(() => setTimeout(rendered))),
  );
  await page.locator('#root > [data-way]').first().waitFor({ state: 'detached' });
};

export const tap = async (target: Locator) => {
  // Otherwise Playwright could choose a hidden match and wait for it, while the visible one is still to come.
  await target.waitFor();
  // Playwright doesn't notice that a web frame still moves with the page around it.
  await endMovements();
  await target.tap();
};

export const press = (name: string) => tap(button(name));

/** Presses a button until a target shows. The client may not have noticed yet that it is connected again. */
export const pressUntil = (name: string, target: Locator) =>
  expect
    .poll(
      async () => {
        if (await button(name).isVisible()) await press(name);
        return target.isVisible();
      },
      { interval: 500 },
    )
    .toBe(true);

/** Drags a finger from a target by some pixels. */
export const drag = async (target: Locator, { x = 0, y = 0 }) => {
  await endMovements();
  const box = await target.boundingBox();
  if (!box) throw new Error('The target of the drag is hidden');
  const touch = await page.context().newCDPSession(page);
  const at = (part: number) => [{ x: box.x + 9 + part * x, y: box.y + 9 + part * y }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (const part of [0.2, 0.4, 0.6, 0.8, 1])
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(part) });
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

/** Presses twice before the page can render again. */
export const pressTwice = (name: string) =>
  button(name).evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });

/** Freezes every animation that starts from now on at 200 ms, when the second tap of a double tap comes. */
export const holdAnimations = () =>
  page.evaluate(() => {
    const styles = new CSSStyleSheet();
    styles.replaceSync(
      '* { animation-play-state: paused !important; animation-delay: -200ms !important }',
    );
    document.adoptedStyleSheets = [styles];
  });

/** Fills in fields by their names. */
export const type = async (texts: Readonly<Record<string, string>>) => {
  for (const [name, text] of Object.entries(texts)) await field(name).fill(text);
};

/** Replaces a code digit by digit. */
export const typeCode = async (name: string, digits: string) => {
  await field(name).press('End');
  for (let left = 0; left < 6; left += 1) await field(name).press('Backspace');
  await field(name).pressSequentially(digits);
};

/** Solves the current captcha. */
export const typeCaptcha = async (name: string) => {
  await page.locator('[aria-label="刷新验证码"][aria-busy="false"] img').waitFor();
  await field(name).fill(String(await control({ captcha: true })));
};

/** Opens a tab of the main screen. */
export const openTab = (name: string) =>
  tap(page.locator('nav').getByRole('button', { name, exact: true }));

/**
 * Closes a dialog with one of its buttons and waits until it is gone. Until then, `page.goBack()` could repeat the step
 * back that the dialog itself takes.
 */
export const answerDialog = async (message: string, name: string) => {
  await dialog(message).waitFor();
  await press(name);
  await page.locator('dialog', { hasText: message }).first().waitFor({ state: 'detached' });
};

export const agree = (message: string) => answerDialog(message, '确定');

/** Waits until a betting page knows its odds and its draw. Before that, it sells nothing. */
export const seeSale = async () => {
  await main().getByText('赔9.8倍').waitFor();
  await main()
    .getByText(/^距\d+期/)
    .waitFor();
};

/** Waits for a toast. */
export const seeToast = (text: string) =>
  page.getByRole('alert').filter({ hasText: text }).waitFor();

/**
 * Waits until the notice channel is open and all calls are answered. The client requests the maintenance setting again
 * when the channel opens.
 */
export const seeNoticeChannel = async () => {
  await expect
    .poll(() => calls.filter(({ key }) => key === 'SYSTEM_MAINTENANCE_SETTINGS').length)
    .toBe(2);
  await expect.poll(() => pendingCalls.size).toBe(0);
};

/** Holds back the next answer of a server method. Returns a function that releases it. */
export const holdAnswer = async (method: string, options?: { readonly after: true }) => {
  await control({ fault: 'hold', method, times: 1, ...options });
  return async () => {
    const answer = page.waitForResponse(
      (response) => readCall(response.request())?.method === method,
    );
    await control({ fault: 'none', method });
    await (await answer).finished();
    await arrive();
  };
};

/** Makes a server method return one page with these records from now on. */
export const answerRows = (method: string, data: readonly object[], key = 'data') =>
  control({ fault: 'body', method, body: { [key]: data } });

/** Returns the texts of the visible rows, without their times. */
export const readRows = async () => {
  const rows = page.getByRole('listitem').filter({ visible: true });
  await rows.first().waitFor();
  const texts = await rows.allInnerTexts();
  return texts.map((text) =>
    text
      .replace(/\d{4}-\d\d-\d\d \d\d:\d\d:\d\d/, '')
      .split(/\s+/)
      .join(' ')
      .trim(),
  );
};

/**
 * Runs the client's clock faster until a condition holds, but not while an answer may arrive soon: its request would
 * reach its time limit first. Needs `hasClock`.
 */
export const hurryUntil = (holds: () => unknown) =>
  expect
    .poll(async () => {
      const isAnswerNear = [...pendingCalls.values()].some(
        (time) => performance.now() - time < 1000,
      );
      if (!isAnswerNear) await page.clock.runFor(500);
      return holds();
    })
    .toBe(true);

export const hurryTo = (target: Locator) => hurryUntil(() => target.isVisible());

/** Stops the client's clock, so that a test can check what lasts only a moment. Needs `hasClock`. */
export const stopTime = () =>
  // On a busy machine that time may already have passed when the page receives it.
  vi.waitFor(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1), 10_000);

/** Opens the list of friends and groups from the main screen. */
export const openContacts = async () => {
  await tap(page.locator('nav').getByRole('button', { name: /汀语$/ }));
  await tap(page.getByRole('tab', { name: /好友群$/ }));
};

/** Opens the conversation with a friend or group from the main screen. */
export const openConversation = async (name: string) => {
  await openContacts();
  await tap(page.getByRole('button', { name: new RegExp(name) }).last());
  await field('消息').waitFor();
};
