import type { WebSocketRoute } from 'playwright-core';
import { expect, it } from 'vitest';
import { message2ClientCmds } from '../src/server/sockets/commands';
import { decodeFrame } from '../src/server/sockets/frame';
import { control, page, takePhone } from './browser';
import {
  agree,
  button,
  dialog,
  field,
  heading,
  openConversation,
  press,
  pressUntil,
  seeToast,
  stopTime,
  tap,
} from './hands';

/** Chat connections that have finished loading. */
let ready: readonly WebSocketRoute[];

/** Opens a conversation whose chat channel the test can close. */
const openChat = async (member: string, name: string, hasClock = false) => {
  await takePhone({ member, hasClock });
  ready = [];
  await page.routeWebSocket(/\/ws\/chat\//, (socket) => {
    socket.connectToServer().onMessage((frame) => {
      socket.send(frame);
      const { cmd } = decodeFrame(Buffer.from(frame));
      if (message2ClientCmds[cmd] === 'myGroups') ready = [...ready, socket];
    });
  });
  await page.goto('/');
  await openConversation(name);
};

const groupId = '2000000001';

it('lets an admin mute and remove members, who keep what they were writing', async () => {
  await openChat('zhouning', '周末茶会');
  await field('消息').fill('我马上到');
  const change = (chatCommand: string, body: object) =>
    control({ chatCommand, member: 'linxia', body: { groupId, ...body } });
  await change('saveGroupInfo', { disabledMessage: true });
  await page.getByPlaceholder('全体禁言').waitFor();
  await page.getByText('周六下午三点，老地方见。').last().dispatchEvent('contextmenu');
  await button('多选').waitFor();
  // A mention would be lost.
  expect(await button('@TA').count()).toBe(0);
  await press('取消');
  await change('saveGroupInfo', { disabledMessage: false });
  await expect.poll(() => field('消息').inputValue()).toBe('我马上到');

  await openChat('linxia', '周末茶会');
  await press('详情');
  await press('禁言');
  await agree('您确定要把用户zhouning禁言吗？');
  await press('解禁');
  await agree('您确定要把用户zhouning解禁吗？');
  await button('禁言').waitFor();
  await press('移除');
  await agree('您确定要把用户zhouning移出群周末茶会吗？');
  await dialog().getByText('zho...ing').waitFor({ state: 'detached' });
  await press('移除');
  await agree('您确定要把用户shenyu移出群周末茶会吗？');
  await button('移除').waitFor({ state: 'detached' });
});

it('shows a member again if the server refuses the removal', async () => {
  await openChat('shenyu', '周末茶会');
  await press('详情');
  await press('移除');
  const body = { groupId, groupAdmins: [] };
  await control({ chatCommand: 'setGroupAdmins', member: 'linxia', body });
  await agree('您确定要把用户zhouning移出群周末茶会吗？');
  await seeToast('只有群管理员可以进行此操作');
  await dialog().getByText('zho...ing').waitFor();
});

it('says when the chat is not connected, and changes nothing then', async () => {
  await openChat('linxia', 'shenyu', true);
  await press('详情');
  await field('备注').fill('小沈');
  // Keeps the client from reconnecting.
  await stopTime();
  await ready.at(-1)?.close();
  await press('保存');
  await seeToast('聊天未连接，请稍后重试');
  await press('删除好友');
  await press('确定');
  await seeToast('聊天未连接，请稍后重试');
  await page.clock.resume();
  await expect.poll(() => ready.length).toBe(2);
  await expect.poll(() => field('备注').inputValue()).toBe('小沈');
  await pressUntil('保存', heading('小沈'));
  await press('详情');
  await press('删除好友');
  await agree('您确定要删除好友shenyu吗？');
  await button('shenyu').waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: /好友群$/ }).waitFor();
});

it('leaves the keyboard open while a lost connection comes back', async () => {
  await openChat('linxia', '周末茶会');
  await tap(field('消息'));
  await control({ chatFault: 'slow', cmd: 'myGroups', seconds: 2 });
  await ready.at(-1)?.close();
  await expect.poll(() => ready.length).toBe(2);
  // Types without focusing the field again.
  await page.keyboard.type('还在');
  expect(await field('消息').inputValue()).toBe('还在');
});
