// Installs the packages of the lock file and, with --browser, the browsers for the tests.
import { execFileSync, execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findChromium } from './chromium.mjs';
import { findMissingForWebKit } from './webKit.mjs';

const stampFile = 'node_modules/.installed';
const stamp = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) {
  // With NODE_ENV=production, npm would leave out the tools that build the client.
  execSync('npm ci --include=dev', { stdio: 'inherit' });
  writeFileSync(stampFile, stamp);
}

const installFromDebian = (packages) => {
  const canInstall = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
  if (!canInstall || packages.length === 0) return;
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  try {
    execFileSync('apt-get', ['update'], { stdio: 'inherit' });
    const install = ['install', '-y', '--no-install-recommends', ...packages];
    execFileSync('apt-get', install, { stdio: 'inherit', env });
  } catch (error) {
    console.error(error.message);
  }
};

if (process.argv.includes('--browser')) {
  const forChromium = findChromium() ? [] : ['chromium-headless-shell', 'fonts-noto-cjk'];
  installFromDebian([...forChromium, ...findMissingForWebKit()]);
  if (!findChromium()) {
    console.error('The browser tests need Chromium: install it, or name it in CHROMIUM_PATH.');
    process.exit(1);
  }
  const missing = findMissingForWebKit();
  if (missing.length > 0)
    console.warn(
      `Skipping the test in WebKit. It needs these Debian packages: ${missing.join(' ')}`,
    );
}
