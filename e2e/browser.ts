import { join } from 'node:path';
import { chromium, type Page, type Request } from 'playwright-core';
import { loadEnv, preview } from 'vite';
import { inject } from 'vitest';
import { findChromium } from '../scripts/chromium.mjs';
import { decryptText } from '../src/server/cipher';
import { type Message2ServerCmd, message2ServerCmds } from '../src/server/sockets/commands';
import { decodeFrame } from '../src/server/sockets/frame';

const { CLIENT_CIPHER_KEY = '' } = loadEnv('development', process.cwd(), 'CLIENT_');

type SentCall = Readonly<Record<string, string>>;

interface SentCommand {
  readonly cmd: Message2ServerCmd | undefined;
  readonly body: unknown;
}

const executablePath = findChromium();
if (!executablePath) throw new Error('The browser tests need Chromium; CHROMIUM_PATH can name it.');

// Each worker runs its test files one after the other, with one browser and one sandbox.
const folder = inject('runFolder');
const [browser, server] = await Promise.all([
  chromium.launch({ executablePath }),
  preview({
    logLevel: 'error',
    cacheDir: join(folder, process.env.VITEST_POOL_ID ?? ''),
    build: { outDir: join(folder, 'client') },
    preview: { port: 0 },
  }),
]);

export const clientUrl = server.resolvedUrls?.local[0] ?? '';
/** The page under test. */
export let page: Page;
/** Requests from that page to the platform server, in order. */
export let calls: readonly SentCall[];
/** The requests among them that have no answer yet, with the time when they were sent. */
export let pendingCalls: ReadonlyMap<Request, number>;
/** Lines in that page's console. */
export let log: readonly string[] = [];
/** Commands from that page on the chat channel, without heartbeats. */
export let commands: readonly SentCommand[];

// Change these to find tests that depend on the date or on the speed of phones; see ARCHITECTURE.md. Tests start far from
// midnight in Beijing, when the draws of the day end. Ten seconds after noon, the draws of noon have results.
const { TEST_TIME = new Date().setUTCHours(4, 0, 10, 0), TEST_SLOWDOWN = 1 } = process.env;
const startTime = new Date(TEST_TIME).getTime();
let clockOffset = 0;

/** Returns the current time of the server and the phones. */
export const now = () => new Date(Date.now() + clockOffset);

/** Makes a page's clock agree with the server's. Runs in the page, before its own code. */
const shiftClock = (offset: number) => {
  const readDeviceTime = Date.now;
  Date.now = () => readDeviceTime() + offset;
  globalThis.Date = new Proxy(Date, {
    construct: (target, parts) =>
      Reflect.construct(target, parts.length > 0 ? parts : [Date.now()]),
  });
};

const slowDown = async () => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Animation.enable');
  await devTools.send('Animation.setPlaybackRate', { playbackRate: 1 / Number(TEST_SLOWDOWN) });
};

/** Sends an order to the sandbox; see sandbox/control.ts. */
export const control = async (order: object): Promise<unknown> => {
  const answer = await fetch(new URL('/sandbox/control', clientUrl), {
    method: 'POST',
    body: JSON.stringify(order),
  });
  if (!answer.ok) throw new Error(await answer.text());
  return answer.json();
};

/** Decrypts a request to the platform server. Returns undefined for any other request. */
export const readCall = (request: Request): SentCall | undefined => {
  const text = new URLSearchParams(request.postData() ?? '').get('requestBody');
  return text ? JSON.parse(decryptText(text, CLIENT_CIPHER_KEY)) : undefined;
};

const readCommand = (frame: string | Buffer): SentCommand => {
  const { cmd, bodyData } = decodeFrame(Buffer.from(frame));
  const text = decryptText(bodyData, CLIENT_CIPHER_KEY);
  return { cmd: message2ServerCmds[cmd], body: text.startsWith('{') ? JSON.parse(text) : text };
};

interface Phone {
  readonly width?: number;
  readonly height?: number;
  /** The account that is already logged in. */
  readonly member?: string;
  /** Lets the test control the client's time with `page.clock`. */
  readonly hasClock?: boolean;
}

/** Creates a phone with a blank page, for tests that prepare something before the client loads. */
export const takePhone = async ({ width = 412, height = 915, member, hasClock }: Phone = {}) => {
  const context = await browser.newContext({
    baseURL: clientUrl,
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
  });
  const stored = {
    // The platform's notices would cover what tests press.
    'RuntimeKey.alreadyShowNoticeAlert': 'true',
    ...(member && {
      'RuntimeKey.sessionId': JSON.stringify(await control({ beginSession: member })),
    }),
  };
  await context.addInitScript((entries) => {
    if (origin !== 'null' && localStorage.length === 0) Object.assign(localStorage, entries);
  }, stored);
  if (!hasClock) await context.addInitScript(shiftClock, clockOffset);
  page = await context.newPage();
  if (hasClock) await page.clock.install({ time: now() });
  if (TEST_SLOWDOWN !== 1) await slowDown();
  const sentCalls: SentCall[] = [];
  const unanswered = new Map<Request, number>();
  const lines: string[] = [];
  const sentCommands: SentCommand[] = [];
  calls = sentCalls;
  pendingCalls = unanswered;
  log = lines;
  commands = sentCommands;
  page.on('console', (line) => lines.push(line.text()));
  page.on('websocket', (socket) => {
    if (!socket.url().includes('/ws/chat/')) return;
    socket.on('framesent', ({ payload }) => {
      const command = readCommand(payload);
      if (command.cmd !== 'heartbeat') sentCommands.push(command);
    });
  });
  page.on('request', (request) => {
    const call = readCall(request);
    if (!call) return;
    sentCalls.push(call);
    unanswered.set(request, performance.now());
  });
  page.on('requestfinished', (request) => unanswered.delete(request));
  page.on('requestfailed', (request) => unanswered.delete(request));
};

/** Opens the client, or another path of its server, on a new phone. */
export const open = async (path = '/', phone?: Phone) => {
  await takePhone(phone);
  await page.goto(path);
};

/** Switches to a page opened earlier, for tests with two members. */
export const turnTo = (opened: Page) => {
  page = opened;
};

/** Closes all phones and resets the sandbox and the time. */
export const resetAll = async () => {
  await Promise.all(browser.contexts().map((context) => context.close()));
  clockOffset = startTime - Date.now();
  await control({ reset: true, time: now().toISOString() });
};
