// Measures the built client on a slow phone: its code, its first and second start against a bare React page, and how
// long pages take from the tap to their title and to their content, the first time and again.
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { findChromium } from './chromium.mjs';

const RUNS = 5;
const folder = mkdtempSync(join(tmpdir(), 'measure-'));

const barePage = {
  'index.html': '<div id="root"></div><script type="module" src="./bare.js"></script>',
  'bare.js': `
    import { createElement } from 'react';
    import { createRoot } from 'react-dom/client';
    createRoot(document.getElementById('root')).render(createElement('button', null, '首页'));`,
};

/** One after the other: what is tapped, and the texts by which the title and the content of the page are known. */
const openings = [
  { tap: /优惠活动/, title: '最新活动', content: '活动时间' },
  { fromHome: true, tap: /岚辉三分彩/, title: '岚辉三分彩', content: '全大小单双清' },
  { fromHome: true, tap: /^我的$/, title: '用户中心', content: '追号记录' },
  { tap: /更多设置/, title: '更多设置', content: '登录记录' },
  { tap: /版本信息/, title: '关于我们', content: '当前版本' },
];

const buildBare = async () => {
  const root = join(process.cwd(), 'node_modules/.measure');
  rmSync(root, { recursive: true, force: true });
  mkdirSync(root, { recursive: true });
  for (const [name, text] of Object.entries(barePage)) writeFileSync(join(root, name), text);
  await build({
    root,
    configFile: false,
    logLevel: 'error',
    build: { outDir: join(folder, 'bare') },
  });
};

const serve = async (name, options) => {
  const build = { outDir: join(folder, name) };
  const server = await preview({ logLevel: 'error', preview: { port: 0 }, build, ...options });
  return server.resolvedUrls.local[0];
};

const takePhone = (browser) =>
  browser.newContext({ viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true });

/** Runs in the page, which tells the times by itself: asking it again and again would slow it down. */
const watch = () => {
  const isShown = (selector, text) =>
    [...document.querySelectorAll(selector)].some(
      (element) => element.textContent.includes(text) && element.checkVisibility(),
    );
  /** Gives the time at which such an element has been painted. */
  globalThis.waitForPaint = (selector, text) =>
    new Promise((resolve) => {
      const look = () => {
        if (!isShown(selector, text)) return;
        observer.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
      };
      const observer = new MutationObserver(look);
      observer.observe(document, { attributes: true, childList: true, subtree: true });
      look();
    });
};

/** Opens the address with a processor four times slower and a slow mobile network. */
const visit = async (phone, url) => {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: (1.6 * 1024 * 1024) / 8,
    uploadThroughput: (0.75 * 1024 * 1024) / 8,
  });
  const isCode = new Map();
  const code = { bytes: 0 };
  session.on('Network.responseReceived', ({ requestId, response }) =>
    isCode.set(requestId, /javascript|css/.test(response.mimeType)),
  );
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (isCode.get(requestId)) code.bytes += encodedDataLength;
  });
  await page.addInitScript(watch);
  await page.goto(url, { waitUntil: 'commit' });
  return { page, code };
};

/** The times at which the bars can be used and the content is there, and the code that came until then. */
const start = async (phone, { url, content }) => {
  const { page, code } = await visit(phone, url);
  const [usable, full] = await page.evaluate(
    (text) =>
      Promise.all([
        globalThis.waitForPaint('button', '首页'),
        globalThis.waitForPaint('button', text),
      ]),
    content,
  );
  const { bytes } = code;
  const shift = await page.evaluate(
    () =>
      new Promise((resolve) => {
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + entry.value, 0)),
        ).observe({ type: 'layout-shift', buffered: true });
        setTimeout(() => resolve(0), 1000);
      }),
  );
  await page.close();
  return { usable, full, bytes, shift };
};

const median = (results, key) => {
  const values = results.map((result) => result[key]).toSorted((a, b) => a - b);
  return Math.round(values[Math.floor(values.length / 2)]);
};

const measureStarts = async (browser, clients) => {
  for (let run = 0; run < RUNS; run += 1) {
    // In turns, since what else the machine does changes.
    for (const client of clients) {
      const phone = await takePhone(browser);
      client.first.push(await start(phone, client));
      client.second.push(await start(phone, client));
      await phone.close();
    }
  }
  const [bare] = clients;
  for (const { name, first, second } of clients) {
    console.log(`${name}: ${(median(first, 'bytes') / 1024).toFixed(1)} KB of code`);
    for (const [label, time] of [
      ['first start', 'first'],
      ['second start', 'second'],
    ]) {
      const results = { first, second }[time];
      const usable = median(results, 'usable');
      const times = (usable / median(bare[time], 'usable')).toFixed(2);
      const shift = Math.max(...results.map((result) => result.shift)).toFixed(3);
      console.log(
        `  ${label}: usable after ${usable} ms (${times} times the bare page), full after ${median(results, 'full')} ms, layout shift ${shift}`,
      );
    }
  }
};

const openPage = async (page, { tap, title, content }) => {
  const times = page.evaluate(
    async ([wantedTitle, wantedContent]) => {
      const { timeStamp } = await new Promise((resolve) =>
        addEventListener('pointerup', resolve, { capture: true, once: true }),
      );
      const painted = await Promise.all([
        globalThis.waitForPaint('h1', wantedTitle),
        globalThis.waitForPaint('main *', wantedContent),
      ]);
      return { title: painted[0] - timeStamp, content: painted[1] - timeStamp };
    },
    [title, content],
  );
  await page.getByRole('button', { name: tap }).filter({ visible: true }).first().tap();
  return times;
};

/** As a member who has looked at the home page for a while. */
const measureOpenings = async (browser, url) => {
  const results = openings.map(() => ({ first: [], again: [] }));
  for (let run = 0; run < RUNS; run += 1) {
    const phone = await takePhone(browser);
    const body = JSON.stringify({ beginSession: 'linxia' });
    const answer = await fetch(new URL('/sandbox/control', url), { method: 'POST', body });
    await phone.addInitScript(
      (session) => {
        localStorage.setItem('RuntimeKey.alreadyShowNoticeAlert', 'true');
        localStorage.setItem('RuntimeKey.sessionId', JSON.stringify(session));
      },
      await answer.json(),
    );
    const { page } = await visit(phone, url);
    await page.getByRole('button', { name: '更多游戏' }).waitFor();
    await page.waitForTimeout(12_000);
    for (const time of ['first', 'again']) {
      for (const [index, opening] of openings.entries()) {
        if (opening.fromHome) await page.goBack();
        await page.waitForTimeout(800);
        results[index][time].push(await openPage(page, opening));
      }
      for (const name of ['返回', '返回', '首页']) {
        await page.waitForTimeout(800);
        await page.getByRole('button', { name, exact: true }).filter({ visible: true }).tap();
      }
    }
    await phone.close();
  }
  for (const [index, { title }] of openings.entries()) {
    const write = (times) => `${median(times, 'title')} / ${median(times, 'content')} ms`;
    const { first, again } = results[index];
    console.log(`${title}: title / content after ${write(first)}, again ${write(again)}`);
  }
};

await build({ mode: 'development', logLevel: 'error', build: { outDir: join(folder, 'client') } });
await buildBare();
// Without the flag, the inspector has V8 read all code again for the origin of each request.
const args = ['--js-flags=--no-enable-lazy-source-positions'];
const browser = await chromium.launch({ executablePath: findChromium(), args });
try {
  const bare = await serve('bare', { configFile: false });
  const client = await serve('client');
  await measureStarts(browser, [
    { name: 'a bare React page', url: bare, content: '首页', first: [], second: [] },
    { name: 'the client', url: client, content: '更多游戏', first: [], second: [] },
  ]);
  await measureOpenings(browser, client);
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}
process.exit();
