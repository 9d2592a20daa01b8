// Measures the built client on a slow phone: its bytes and the time to the main screen, against a bare React page.
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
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

const buildBare = async () => {
  const root = join(process.cwd(), 'node_modules/.measure');
  rmSync(root, { recursive: true, force: true });
  const { mkdirSync } = await import('node:fs');
  mkdirSync(root, { recursive: true });
  for (const [name, text] of Object.entries(barePage)) writeFileSync(join(root, name), text);
  await build({
    root,
    configFile: false,
    logLevel: 'error',
    build: { outDir: join(folder, 'bare') },
  });
};

/** One cold visit with a processor four times slower and a slow mobile network. */
const visit = async (browser, url) => {
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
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
  const isCode = new Map();
  let bytes = 0;
  session.on('Network.responseReceived', ({ requestId, response }) =>
    isCode.set(requestId, /javascript|css/.test(response.mimeType)),
  );
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (isCode.get(requestId)) bytes += encodedDataLength;
  });
  // The page tells the time by itself: asking it again and again would slow it down.
  await page.addInitScript(() => {
    const isUsable = () =>
      [...document.querySelectorAll('button')].some((button) => button.textContent === '首页');
    const observer = new MutationObserver(() => {
      if (!isUsable()) return;
      observer.disconnect();
      requestAnimationFrame(() =>
        setTimeout(() => {
          globalThis.usableAfter = performance.now();
        }),
      );
    });
    observer.observe(document, { childList: true, subtree: true });
  });
  await page.goto(url, { waitUntil: 'commit' });
  const usable = await page.waitForFunction(() => globalThis.usableAfter, null, { polling: 500 });
  const time = await usable.jsonValue();
  const shift = await page.evaluate(
    () =>
      new Promise((resolve) => {
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + entry.value, 0)),
        ).observe({ type: 'layout-shift', buffered: true });
        setTimeout(() => resolve(0), 1000);
      }),
  );
  await context.close();
  return { time, bytes, shift };
};

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

const measure = async (browser, name, options) => {
  const server = await preview({ logLevel: 'error', preview: { port: 0 }, ...options });
  const url = server.resolvedUrls.local[0];
  const visits = [];
  for (let run = 0; run < RUNS; run += 1) visits.push(await visit(browser, url));
  await server.close();
  const time = median(visits.map((each) => each.time));
  const bytes = median(visits.map((each) => each.bytes));
  const shift = Math.max(...visits.map((each) => each.shift));
  console.log(
    `${name}: ${Math.round(time)} ms, ${(bytes / 1024).toFixed(1)} KB of code, layout shift ${shift.toFixed(3)}`,
  );
  return time;
};

await build({ mode: 'development', logLevel: 'error', build: { outDir: join(folder, 'client') } });
await buildBare();
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const bare = await measure(browser, 'a bare React page', {
    configFile: false,
    build: { outDir: join(folder, 'bare') },
  });
  const client = await measure(browser, 'the main screen', {
    build: { outDir: join(folder, 'client') },
  });
  console.log(`${(client / bare).toFixed(2)} times the bare page`);
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}
process.exit();
