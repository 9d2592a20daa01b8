// Measures the built client on a slow phone, as far as possible against bare React pages in the same run.
// `npm run measure` runs everything, `npm run measure chat panel` some parts.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { findChromium } from './chromium.mjs';
import { buildBarePages } from './measure/barePages.mjs';
import { createCertificate } from './measure/createCertificate.mjs';
import { measureChat } from './measure/measureChat.mjs';
import { measurePages } from './measure/measurePages.mjs';
import { measurePanel } from './measure/measurePanel.mjs';
import { measureStarts } from './measure/measureStarts.mjs';

const RUNS = 5;
const parts = {
  starts: async (sites) => {
    console.log('over HTTP/2, as in production:');
    await measureStarts({ ...sites, ...(await serveSites(certificate.https)) });
    console.log('over HTTP/1.1:');
    await measureStarts(sites);
  },
  panel: measurePanel,
  chat: measureChat,
  pages: measurePages,
};
const wanted = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(parts);

const folder = mkdtempSync(join(tmpdir(), 'measure-'));

const certificate = createCertificate(folder);

/** Serves both sites, over HTTP/2 if a certificate is given. */
const serveSites = async (https) => {
  const serve = async (name, options) => {
    const server = await preview({
      logLevel: 'error',
      preview: { port: 0, https },
      build: { outDir: join(folder, name) },
      ...options,
    });
    return server.resolvedUrls.local[0];
  };
  return { bare: await serve('bare', { configFile: false }), client: await serve('client') };
};

await build({ mode: 'development', logLevel: 'error', build: { outDir: join(folder, 'client') } });
await buildBarePages(join(folder, 'bare'));
// Without the flag, the inspector has V8 read all code again for the origin of each request.
const args = [
  '--js-flags=--no-enable-lazy-source-positions',
  `--ignore-certificate-errors-spki-list=${certificate.hash}`,
];
// Chromium on Linux asks another process for a font for each Chinese character, unless the system font has them. Phones
// don't.
const env = { ...process.env, FC_LANG: 'zh-cn' };
const browser = await chromium.launch({ executablePath: findChromium(), args, env });
try {
  const sites = { browser, runs: RUNS, ...(await serveSites()) };
  for (const part of wanted) await parts[part](sites);
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}
process.exit();
