import { median } from './median.mjs';
import { takePhone, visit } from './slowPhone.mjs';

/** Measures when the tab bar can be used, how much code has loaded by then, and when the content is complete. */
const start = async (phone, { url, content }) => {
  const { page, code } = await visit(phone, url);
  const usable = await page.evaluate(() => globalThis.waitForPaint('nav'));
  const { bytes } = code;
  const full = await page.evaluate((text) => globalThis.waitForPaint('button', text), content);
  const shift = await page.evaluate(
    () =>
      new Promise((resolve) => {
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + entry.value, 0)),
        ).observe({ type: 'layout-shift', buffered: true });
        setTimeout(() => resolve(0), 1000);
      }),
  );
  const [paint] = await page.evaluate(() =>
    performance.getEntriesByName('first-contentful-paint').map(({ startTime }) => startTime),
  );
  await page.close();
  return { usable, full, bytes, shift, paint };
};

/** Compares the first and the second start with a bare React page. */
export const measureStarts = async ({ browser, bare, client, runs }) => {
  const sites = [
    { name: 'a bare React page', url: bare, content: '首页', first: [], second: [] },
    { name: 'the client', url: client, content: '更多游戏', first: [], second: [] },
  ];
  for (let run = 0; run < runs; run += 1) {
    // In turns, because the load of the machine changes.
    for (const site of sites) {
      const phone = await takePhone(browser);
      site.first.push(await start(phone, site));
      site.second.push(await start(phone, site));
      await phone.close();
    }
  }
  for (const { name, first, second } of sites) {
    const read = (results, key) => median(results.map((result) => result[key]));
    console.log(`${name}: ${(read(first, 'bytes') / 1024).toFixed(1)} KB of code`);
    for (const [label, results, bareResults] of [
      ['first start', first, sites[0].first],
      ['second start', second, sites[0].second],
    ]) {
      const times = (read(results, 'usable') / read(bareResults, 'usable')).toFixed(2);
      const shift = Math.max(...results.map((result) => result.shift)).toFixed(3);
      console.log(
        `  ${label}: something to see after ${read(results, 'paint')} ms, usable after ${read(results, 'usable')} ms (${times} times the bare page), full after ${read(results, 'full')} ms, layout shift ${shift}`,
      );
    }
  }
};
