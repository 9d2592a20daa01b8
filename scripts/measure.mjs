// Measures the built client on a slow phone, against a bare React page: its code, its first and second start, and how
// long a page takes to open, from the tap to its title and to its content.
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

/** Pages as one comes to them from the one before: what is tapped, and by which texts title and content are known. */
const ways = [
  { tap: /优惠活动/, title: '最新活动', content: '活动时间' },
  { back: true, tap: /岚辉三分彩/, title: '岚辉三分彩', content: '全大小单双清' },
  { back: true, tap: /^我的$/, title: '用户中心', content: '追号记录' },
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

const serve = (options) => preview({ logLevel: 'error', preview: { port: 0 }, ...options });

/** A page with a processor four times slower and a slow mobile network. */
const openSlowPage = async (context) => {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: (1.6 * 1024 * 1024) / 8,
    uploadThroughput: (0.75 * 1024 * 1024) / 8,
  });
  return { page, session };
};

/** Runs in the page, which tells the times by itself: asking it again and again would slow it down. */
const watch = () => {
  /** Resolves with the time at which the browser has painted what `isThere` looks for. */
  globalThis.waitForPaint = (isThere) =>
    new Promise((resolve) => {
      const look = () => {
        if (!isThere()) return;
        observer.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
      };
      const observer = new MutationObserver(look);
      observer.observe(document, { attributes: true, childList: true, subtree: true });
      look();
    });
  globalThis.isShown = (selector, text) =>
    [...document.querySelectorAll(selector)].some(
      (element) => element.textContent.includes(text) && element.checkVisibility(),
    );
  globalThis.start = globalThis.waitForPaint(() => globalThis.isShown('button', '首页'));
};

const start = async (context, url) => {
  const { page, session } = await openSlowPage(context);
  const isCode = new Map();
  let bytes = 0;
  session.on('Network.responseReceived', ({ requestId, response }) =>
    isCode.set(requestId, /javascript|css/.test(response.mimeType)),
  );
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (isCode.get(requestId)) bytes += encodedDataLength;
  });
  await page.addInitScript(watch);
  await page.goto(url, { waitUntil: 'commit' });
  const time = await page.evaluate(() => globalThis.start);
  const codeAtStart = bytes;
  const shift = await page.evaluate(
    () =>
      new Promise((resolve) => {
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + entry.value, 0)),
        ).observe({ type: 'layout-shift', buffered: true });
        setTimeout(() => resolve(0), 1000);
      }),
  );
  return { page, time, bytes: codeAtStart, shift };
};

const newPhone = (browser) =>
  browser.newContext({ viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true });

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
const writeTime = (times) => `${Math.round(median(times))} ms`;

const measureStarts = async (browser, name, url) => {
  const first = [];
  const second = [];
  for (let run = 0; run < RUNS; run += 1) {
    const context = await newPhone(browser);
    for (const starts of [first, second]) {
      const visit = await start(context, url);
      starts.push(visit);
      await visit.page.close();
    }
    await context.close();
  }
  const times = [first, second].map((starts) => median(starts.map(({ time }) => time)));
  const bytes = median(first.map((each) => each.bytes));
  const shift = Math.max(...first.map((each) => each.shift));
  console.log(
    `${name}: ${Math.round(times[0])} ms, the second time ${Math.round(times[1])} ms, ` +
      `${(bytes / 1024).toFixed(1)} KB of code, layout shift ${shift.toFixed(3)}`,
  );
  return times;
};

const openPage = async (page, { tap, title, content }) => {
  const times = page.evaluate(
    ([wantedTitle, wantedContent]) => {
      const tapped = new Promise((resolve) =>
        addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), {
          capture: true,
          once: true,
        }),
      );
      return tapped.then(async (from) => {
        const titled = globalThis.waitForPaint(() => globalThis.isShown('h1', wantedTitle));
        const filled = globalThis.waitForPaint(() => globalThis.isShown('main *', wantedContent));
        return { title: (await titled) - from, content: (await filled) - from };
      });
    },
    [title, content],
  );
  await page.getByRole('button', { name: tap }).first().tap();
  return times;
};

const measureOpenings = async (browser, url) => {
  const openings = ways.map(() => ({ first: [], second: [] }));
  for (let run = 0; run < RUNS; run += 1) {
    const context = await newPhone(browser);
    const control = (order) =>
      fetch(new URL('/sandbox/control', url), { method: 'POST', body: JSON.stringify(order) });
    const session = await (await control({ beginSession: 'linxia' })).json();
    await context.addInitScript((sid) => {
      localStorage.setItem('RuntimeKey.alreadyShowNoticeAlert', 'true');
      localStorage.setItem('RuntimeKey.sessionId', JSON.stringify(sid));
    }, session);
    const { page } = await start(context, url);
    await page.waitForTimeout(6000);
    for (const time of ['first', 'second']) {
      for (const [index, way] of ways.entries()) {
        if (way.back) await page.goBack();
        await page.waitForTimeout(600);
        openings[index][time].push(await openPage(page, way));
        await page.waitForTimeout(600);
      }
      await page.goBack();
      await page.goBack();
      await page.getByRole('button', { name: '首页' }).tap();
    }
    await context.close();
  }
  for (const [index, { first, second }] of openings.entries()) {
    const [once, again] = [first, second].map(
      (times) =>
        `title after ${writeTime(times.map(({ title }) => title))}, ` +
        `content after ${writeTime(times.map(({ content }) => content))}`,
    );
    console.log(`${ways[index].title}: ${once}; the second time ${again}`);
  }
};

await build({ mode: 'development', logLevel: 'error', build: { outDir: join(folder, 'client') } });
await buildBare();
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const bareServer = await serve({ configFile: false, build: { outDir: join(folder, 'bare') } });
  const server = await serve({ build: { outDir: join(folder, 'client') } });
  const bare = await measureStarts(browser, 'a bare React page', bareServer.resolvedUrls.local[0]);
  const url = server.resolvedUrls.local[0];
  const client = await measureStarts(browser, 'the main screen', url);
  const [first, second] = client.map((time, index) => (time / bare[index]).toFixed(2));
  console.log(`${first} times the bare page, the second time ${second} times`);
  await measureOpenings(browser, url);
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}
process.exit();
