import { median } from './median.mjs';
import { openForMember, takePhone, timeEvent, timeOpening, visit } from './slowPhone.mjs';

const taps = ['03', '07', '09', '03', '07', '09', '05', '06'];

/** Opens a panel of 100 numbers, then taps some of them. */
const measure = async (page) => {
  const [opening, complete] = await timeOpening(page, /赛车/, ['fieldset'], ['fieldset', '第十名']);
  await page.waitForTimeout(1500);
  const times = [];
  for (const name of taps) {
    const number = page.getByRole('group', { name: '亚军' }).getByRole('button', { name });
    times.push(await timeEvent(page, 'click', () => number.tap()));
    await page.waitForTimeout(200);
  }
  return { opening, complete, tap: median(times) };
};

/** Compares a betting page of 100 numbers with a bare React page that has the same buttons. */
export const measurePanel = async ({ browser, bare, client, runs }) => {
  const results = { bare: [], client: [] };
  for (let run = 0; run < runs; run += 1) {
    const { page } = await visit(await takePhone(browser), new URL('panel.html', bare).href);
    results.bare.push(await measure(page));
    await page.context().close();
    const clientPage = await openForMember(browser, client, 'linxia');
    results.client.push(await measure(clientPage));
    await clientPage.context().close();
  }
  for (const [key, label] of [
    ['opening', 'opening a betting page of 100 numbers, to its first rows'],
    ['complete', 'opening a betting page of 100 numbers, to its last row'],
    ['tap', 'tap on such a panel'],
  ]) {
    const read = (site) => median(results[site].map((result) => result[key]));
    const times = (read('client') / read('bare')).toFixed(2);
    console.log(`${label}: ${read('client')} ms (${times} times the bare page)`);
  }
};
