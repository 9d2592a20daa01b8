import { expect, it } from 'vitest';
import { commands, control, open, page, turnTo } from './browser';
import {
  arrive,
  button,
  field,
  holdAnimations,
  press,
  pressTwice,
  seeToast,
  stopTime,
  tap,
  type,
} from './hands';

const openTab = (name: string) => tap(page.getByRole('tab', { name: new RegExp(`${name}$`) }));

const openChat = async (member: string, tab = '消息', hasClock = false) => {
  await open('/', { member, hasClock });
  await tap(page.locator('nav').getByRole('button', { name: /汀语$/ }));
  await openTab(tab);
  return page;
};

/** Waits for a tab. Its name begins with its number of unread messages or applications, if there are any. */
const seeTab = (name: string) => page.getByRole('tab', { name, exact: true }).waitFor();
const findRow = (name: string | RegExp) => page.getByRole('button', { name }).last();

const findChatId = async (member: string, friend: string) => {
  const [answer] = (await control({ chatCommand: 'getMyFriends', member })) as [
    { readonly body: readonly { readonly id: string; readonly nickName: string }[] },
  ];
  return answer.body.find(({ nickName }) => nickName === friend)?.id;
};

it('requests friends and groups again if they were lost', async () => {
  await control({ chatFault: 'cut', cmd: 'myGroups', times: 1 });
  await openChat('linxia');
  await findRow(/周末茶会/).waitFor();
});

it('makes two members friends, and shows it to both at once', async () => {
  const text = await findChatId('shenyu', 'zhouning');
  await control({ chatCommand: 'deleteFriend', member: 'shenyu', text });
  const shenyu = await openChat('shenyu', '好友群');
  const zhouning = await openChat('zhouning', '好友群');
  turnTo(shenyu);
  await tap(findRow('添加好友'));
  await type({ 请输入好友汀语账号: 'zhouning' });
  await press('搜索');
  await tap(findRow('添加好友'));
  await page.getByText('发送成功').waitFor();

  turnTo(zhouning);
  await seeTab('1 好友群');
  await tap(findRow('添加好友 1'));
  await arrive();
  await holdAnimations();
  await pressTwice('允许');
  const { x = 0, y = 0 } = (await button('与shenyu聊天').boundingBox()) ?? {};
  await page.touchscreen.tap(x + 20, y + 20);
  await page.evaluate(() => {
    document.adoptedStyleSheets = [];
  });
  await press('与shenyu聊天');
  expect(commands.filter(({ cmd }) => cmd === 'confirmApplyRelation')).toHaveLength(1);
  await field('消息').waitFor();
  await page.goBack();
  await seeTab('好友群');

  turnTo(shenyu);
  await page.goBack();
  await page.goBack();
  await findRow(/zhouning 在线$/).waitFor();
});

it('counts unread messages, by conversation and in all', async () => {
  await openChat('linxia');
  await findRow(/^3 shenyu \d\d:\d\d 那就这么说定了。/).waitFor();
  await seeTab('7 消息');
  await control({ say: '在吗？\n有事找你', from: 'zhouning', to: 'linxia', times: 2 });
  await page.getByRole('listitem').first().getByText('在吗？有事找你').waitFor();
  await seeTab('9 消息');

  await tap(findRow(/^2 zhouning/));
  await type({ 消息: '在的' });
  await press('发送');
  await page.getByLabel('已发送').waitFor();
  await control({ say: '太好了', from: 'zhouning', to: 'linxia' });
  await page.getByText('太好了').last().waitFor();
  await page.goBack();
  await findRow(/^zhouning \d\d:\d\d 太好了/).waitFor();
  await seeTab('7 消息');

  const body = {
    uuid: 'a'.repeat(32),
    groupId: '2000000001',
    messageType: 'text',
    messageContent: '明天见',
    atChatIds: ['0000000000'],
  };
  await control({ chatCommand: 'groupMessage', member: 'shenyu', body });
  await findRow(/^5 周末茶会 \d\d:\d\d \[有人@我\]明天见/).waitFor();
  await tap(page.getByRole('listitem').first().getByRole('button', { name: '删除' }));
  await seeTab('3 消息');
  expect(await findRow(/周末茶会/).count()).toBe(0);
  await page.reload();
  await tap(page.locator('nav').getByRole('button', { name: /汀语$/ }));
  await findRow(/^3 shenyu/).waitFor();
  await seeTab('3 消息');
});

it('ignores messages of a friend who left while the client was closed', async () => {
  await openChat('linxia');
  await seeTab('7 消息');
  await page.goto('about:blank');
  const text = await findChatId('shenyu', 'linxia');
  await control({ chatCommand: 'deleteFriend', member: 'shenyu', text });
  await page.goto('/');
  await tap(page.locator('nav').getByRole('button', { name: /汀语$/ }));
  await seeTab('4 消息');
});

it('changes nothing while the chat is disconnected or when the server refuses', async () => {
  await openChat('linxia', '设置', true);
  const sound = page.getByRole('switch', { name: '消息通知' });
  await sound.waitFor();
  // Keeps the client from reconnecting.
  await stopTime();
  await control({ dropSockets: true });
  await tap(sound);
  await seeToast('聊天未连接，请稍后重试');
  expect(await sound.isChecked()).toBe(true);
  await page.clock.resume();
  await openTab('好友群');
  expect(await findRow(/shenyu/).count()).toBe(1);

  await openTab('设置');
  await expect
    .poll(async () => {
      await tap(sound);
      return sound.isChecked();
    })
    .toBe(false);
  await tap(findRow(/查看详情/));
  await tap(findRow(/^昵称：/));
  await field('请输入昵称').fill('🍵'.repeat(100));
  await press('保存');
  await seeToast('昵称须为1至20个字');
  await findRow('昵称： linxia').waitFor();
  await press('返回');

  await openTab('好友群');
  await tap(findRow(/^添加好友/));
  await type({ 请输入好友汀语账号: 'xiaoman' });
  await press('搜索');
  await page.getByText('汀语账号：xiaoman').waitFor();
  await control({ setting: 'IM_CHAT_CONFIG', value: { isOpenChat: true } });
  await press('添加好友');
  await seeToast('系统已关闭此功能');
  await button('添加好友').waitFor();
});

it('shows a page of the server in a tab, beside the other tabs', async () => {
  const value = {
    isOpenChat: true,
    timelineTabName: '圈子',
    timelineUrl: '/lottery/activity/1.html',
  };
  await control({ setting: 'IM_CHAT_CONFIG', value });
  await openChat('linxia', '发现');
  await openTab('圈子');
  await page.frameLocator('iframe[title="圈子"]').getByText('新手指引').waitFor();
  await openTab('设置');
  await findRow(/查看详情/).waitFor();
});
