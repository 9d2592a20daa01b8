import { watchPage } from './watchPage.mjs';

export const takePhone = (browser) =>
  browser.newContext({ viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true });

/** Opens the address with a processor four times slower and a slow mobile network. */
export const visit = async (phone, url) => {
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
  await page.addInitScript(watchPage);
  await page.goto(url, { waitUntil: 'commit' });
  return { page, code };
};

/** Tells the sandbox what to do; see sandbox/control.ts. */
export const control = async (url, order) => {
  const answer = await fetch(new URL('/sandbox/control', url), {
    method: 'POST',
    body: JSON.stringify(order),
  });
  if (!answer.ok) throw new Error(await answer.text());
  return answer.json();
};

/** Opens the client for a member who has looked at the home page for a while. */
export const openForMember = async (browser, url, member) => {
  const phone = await takePhone(browser);
  await phone.addInitScript(
    (session) => {
      localStorage.setItem('RuntimeKey.alreadyShowNoticeAlert', 'true');
      localStorage.setItem('RuntimeKey.sessionId', JSON.stringify(session));
    },
    await control(url, { beginSession: member }),
  );
  const { page } = await visit(phone, url);
  await page.getByRole('button', { name: '更多游戏' }).waitFor();
  await page.waitForTimeout(12_000);
  return page;
};

export const tap = async (page, name) => {
  await page.getByRole('button', { name }).filter({ visible: true }).last().tap();
};

/** Starts a timer of watchPage.mjs, acts, and returns the measured time. */
const time = async (page, clock, argument, act) => {
  // In two steps, because the timer has to run before the page can receive the event.
  await page.evaluate(
    ([name, value]) => {
      globalThis.timing = globalThis[name](value);
    },
    [clock, argument],
  );
  await act();
  return page.evaluate(() => globalThis.timing);
};

/** Returns the milliseconds from the event that the action causes to the next paint. */
export const timeEvent = (page, type, act) => time(page, 'timeEvent', type, act);

/** Taps a button and returns the milliseconds until each target, a selector with an optional text, is painted. */
export const timeOpening = (page, name, ...targets) =>
  time(page, 'timeOpening', targets, () => tap(page, name));
