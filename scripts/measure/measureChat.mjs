import { median } from './median.mjs';
import { control, openForMember, tap, timeEvent, timeOpening } from './slowPhone.mjs';

const timeChat = async (browser, url) => {
  // A phone fetches its messages once, so each run needs new ones.
  await control(url, { reset: true });
  await control(url, { say: '明早六点半江滩集合', from: 'shenyu', to: 'linxia', times: 30 });
  const page = await openForMember(browser, url, 'linxia');
  const [home] = await timeOpening(page, /汀语$/, ['main li', '江滩']);
  await page.waitForTimeout(1500);
  const [conversation] = await timeOpening(page, /shenyu/, ['[class*=bubble]', '江滩']);
  await page.context().close();
  return { home, conversation };
};

const timeCrowd = async (browser, url) => {
  await control(url, { crowd: 2000, member: 'zhouning' });
  const page = await openForMember(browser, url, 'zhouning');
  await tap(page, /汀语$/);
  await page.getByRole('tab', { name: /好友群$/ }).tap();
  await page.waitForTimeout(3000);
  await page.getByPlaceholder('搜索好友群').tap();
  const letters = [];
  for (const letter of '友12') {
    letters.push(await timeEvent(page, 'input', () => page.keyboard.insertText(letter)));
    await page.waitForTimeout(1000);
  }
  await page.getByRole('button', { name: '清空' }).filter({ visible: true }).tap();
  await page.waitForTimeout(1000);
  await tap(page, /大群/);
  await page.waitForTimeout(2000);
  const [drawer] = await timeOpening(page, '详情', ['dialog h2']);
  await page.context().close();
  return { letter: median(letters), drawer };
};

/** Measures what the chat does for the first time after a start, and what it does with many people. */
export const measureChat = async ({ browser, client, runs }) => {
  const results = [];
  for (let run = 0; run < runs; run += 1)
    results.push({
      ...(await timeChat(browser, client)),
      ...(await timeCrowd(browser, client)),
    });
  for (const [key, label] of [
    ['home', 'chat home, first time after a start'],
    ['conversation', 'first conversation after a start'],
    ['letter', 'letter typed in the search, 2,000 friends'],
    ['drawer', 'drawer of a group of 1,000 members'],
  ])
    console.log(`${label}: ${median(results.map((result) => result[key]))} ms`);
};
