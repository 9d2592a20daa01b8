import { expect, it } from 'vitest';
import { clientUrl, control, open, page } from './browser';
import { seeToast, tap } from './hands';

const say = (text: string, times = 1) =>
  control({ say: text, from: 'shenyu', to: 'linxia', times });

/** Waits until the chat home counts so many unread messages. */
const seeUnread = (count: number, tab = page) =>
  tab.getByRole('tab', { name: `${count} 消息`, exact: true }).waitFor();

/** The button's name begins with what waits behind it. */
const openChat = (tab = page) => tap(tab.locator('nav').getByRole('button', { name: /汀语$/ }));

/** What the main screen counts beside the chat's button. */
const readNews = (tab = page) =>
  tab.locator('nav').getByRole('button', { name: /汀语$/ }).innerText();

const readUnread = async (tab = page) =>
  parseInt(await tab.getByRole('tab', { name: /消息$/ }).innerText(), 10);

/** Opens the chat and gives how much the sandbox had kept for her, once all of it has come. */
const takeKept = async () => {
  await open('/', { member: 'linxia' });
  await openChat();
  let unread = 0;
  const hasSettled = async () => {
    const before = unread;
    unread = await readUnread();
    return unread > 0 && unread === before;
  };
  await expect.poll(hasSettled, { interval: 1000, timeout: 40_000 }).toBe(true);
  return unread;
};

it('keeps messages on the device, whichever tab is open', async () => {
  const kept = await takeKept();
  await control({ chatFault: 'repeat' });
  await say('在吗？', 2);
  await seeUnread(kept + 2);
  await page.reload();
  await openChat();
  await seeUnread(kept + 2);

  const other = await page.context().newPage();
  await other.goto(clientUrl);
  await openChat(other);
  await seeUnread(kept + 2, other);

  const home = await page.context().newPage();
  await home.goto(clientUrl);
  await expect.poll(() => readNews(home)).toBe(await readNews(other));

  await tap(other.getByRole('tab', { name: /消息$/ }));
  await tap(other.getByRole('button', { name: /shenyu/ }).last());
  await other.getByPlaceholder('请输入汀语内容').waitFor();
  await other.goBack();
  await expect.poll(() => readUnread(other)).toBeLessThan(kept);
  const left = await readUnread(other);
  for (const tab of [page, home])
    await tab.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await seeUnread(left);
  await expect.poll(() => readNews(home)).toBe(await readNews(other));
  await home.close();
  // The first tab owned the database.
  await page.close();
  await say('还在吗？');
  await seeUnread(left + 1, other);
});

it('sets a damaged history aside and goes on', async () => {
  await takeKept();
  await page.goto('/frame.html');
  await page.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await (await root.getDirectoryHandle('.chat')).getDirectoryHandle('.opaque');
    for await (const file of folder.values() as AsyncIterable<FileSystemFileHandle>) {
      const { size } = await file.getFile();
      if (size <= 4096) continue;
      const writer = await file.createWritable({ keepExistingData: true });
      await writer.write({ type: 'write', position: 4096, data: 'x'.repeat(size - 4096) });
      await writer.close();
    }
  });
  await page.goto('/');
  await openChat();
  await seeToast('聊天记录文件已损坏，已重新开始保存');
  await say('在吗？', 3);
  await seeUnread(3);
});
