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

const openWithKept = async () => {
  await open('/', { member: 'linxia' });
  await openChat();
  // What the sandbox kept for her.
  await seeUnread(6);
};

it('keeps messages on the device, whichever tab is open', async () => {
  await openWithKept();
  await control({ chatFault: 'repeat' });
  await say('在吗？', 2);
  await seeUnread(8);
  await page.reload();
  await openChat();
  await seeUnread(8);

  const other = await page.context().newPage();
  await other.goto(clientUrl);
  await openChat(other);
  await seeUnread(8, other);
  // The first tab owned the database.
  await page.close();
  await say('还在吗？');
  await seeUnread(9, other);
});

it('sets a damaged history aside and goes on', async () => {
  await openWithKept();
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
  expect(await control({ chatFault: 'none' })).toBeNull();
});
