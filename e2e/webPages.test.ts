import type { Page } from 'playwright-core';
import { beforeEach, expect, it } from 'vitest';
import { provideClient } from './browser';

const client = provideClient();
let page: Page;

beforeEach(async () => {
  await page?.context().close();
  page = await client.open('/');
  await page.getByRole('button', { name: '首页' }).waitFor();
});

/** Lets an address answer with a page, as its server would. */
const serve = (address: string, body: string) =>
  page
    .context()
    .route(address, (route) => route.fulfill({ contentType: 'text/html; charset=utf-8', body }));

const show = (path: string) =>
  page.evaluate(`import('/src/navigation/RouteHelper.ts').then(({ RouteHelper }) => {
    RouteHelper.pushWidget('WebViewPage', { title: '说明', path: ${JSON.stringify(path)} });
  })`);

const shown = () => page.frameLocator('iframe[title="说明"]');

it.each(['/explain.html', 'https://pages.example/explain.html'])(
  'lets the page at %s ask for addresses and nothing else',
  async (path) => {
    await serve('https://help.example/', 'help');
    await serve(
      `**/explain.html`,
      `<script>try { parent.document.title = 'taken'; } catch {}
        const ask = (address) => parent.postMessage(address, '*');</script>
      <button onclick="ask('javascript:document.title=1')">坏</button>
      <button onclick="ask('https://help.example/')">好</button>
      <button onclick="top.location = 'https://help.example/'">离开</button>`,
    );
    await show(path);
    const opened: string[] = [];
    page.context().on('page', (other) => opened.push(other.url()));
    await shown().getByText('坏').tap();
    await shown().getByText('离开').tap();
    await page.evaluate(`postMessage('https://other.example/', '*')`);
    const [other] = await Promise.all([
      page.context().waitForEvent('page'),
      shown().getByText('好').tap(),
    ]);
    expect(other.url()).toBe('https://help.example/');
    expect(opened).toHaveLength(1);
    expect(await page.title()).toBe('汀语');
    expect(page.url()).toBe(client.url);
  },
);

it('says when a page cannot be fetched, and tries again', async () => {
  await page.context().route('**/explain.html', (route) => route.abort());
  await show('https://pages.example/explain.html');
  await page.getByText('网络异常，请稍后再试').waitFor();
  await page.context().unroute('**/explain.html');
  await serve('**/explain.html', '协议');
  await page.getByRole('button', { name: '刷新' }).tap();
  await shown().getByText('协议').waitFor();
});

it('goes back to where the member was, also after links were followed in the page', async () => {
  await serve('**/explain.html', '<a href="/more.html">更多</a>');
  await serve('**/more.html', '详情');
  await show('https://pages.example/explain.html');
  await shown().getByText('更多').tap();
  await shown().getByText('详情').waitFor();
  await page.getByRole('button', { name: '返回' }).tap();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await show('https://pages.example/explain.html');
  await shown().getByText('更多').waitFor();
  await page.goBack();
  await page.locator('iframe').waitFor({ state: 'detached' });
});
