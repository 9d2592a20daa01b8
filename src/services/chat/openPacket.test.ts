// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from 'vitest';
import { chatQueries } from '../../device/chatDatabase/chatQueries';
import { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import type { Json } from '../../domain/json/parseJson';
import { HttpUtil } from '../../server/HttpUtil';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { chatHistory } from './chatHistory';
import { beginChatLogin } from './chatLogin';
import { openPacket, renewPacket } from './openPacket';
import { openTestDatabase } from './testing/openTestDatabase';

const friend = { relationType: 'friend', relationId: '8' } as const;
const json = { id: 5, createdTime: 1, expireTime: 9, remark: '新年', settlementState: { code: 0 } };
const packet = RedPacketInfo.fromJson(json);
const share = { cent: 2000, amount: '2.00' };

/** Answer the pending requests for a packet's state, the latest first. */
const answers: ((state: Json) => void)[] = [];
vi.spyOn(HttpUtil, 'call').mockImplementation(async (method, _version, _params, read) => {
  if (method !== 'check.receive.state') return read(share);
  return read(await new Promise<Json>((resolve) => answers.unshift(resolve)));
});
const answer = (isReceived: boolean) =>
  answers.shift()?.({
    settlementState: { code: 0 },
    isReceived,
    userReceivedMoney: isReceived ? share : null,
  });

let test = openTestDatabase();
const logIn = (id: string) => {
  store.dispatch(RefreshAuthInfoAction({ id, sid: id, loginTime: 0 }));
  beginChatLogin(id, id);
  const messageContent = JSON.stringify(json);
  chatQueries.saveMessage(test.database, {
    ...friend,
    id: 'a',
    fromId: '8',
    content: JSON.stringify({ uuid: 'a', friendId: '8', timeline: 1, messageContent }),
    timeline: 1,
    isRead: 1,
    isSendOk: 1,
    atChatIds: '[]',
    owner: id,
  });
};
const readStored = async () => {
  const { messages } = await chatHistory.findMessages(friend);
  return JSON.parse(messages[0]?.messageContent ?? '');
};

beforeEach(() => {
  answers.length = 0;
  test = openTestDatabase();
  logIn('1');
});

it('keeps a packet open when an older answer arrives late', async () => {
  const late = renewPacket('a', packet);
  await openPacket('a', packet);
  answer(false);
  await late;
  expect(await readStored()).toEqual({ ...json, isReceived: true, userReceivedMoney: share });
});

it('calls no empty share a success', async () => {
  vi.mocked(HttpUtil.call).mockImplementationOnce(async (_method, _version, _params, read) =>
    read({ cent: 0, amount: '0.00' }),
  );
  const opening = openPacket('a', packet);
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  answer(false);
  expect(await opening).toMatchObject({ kind: 'placed', message: '本包游戏已截止' });
});

it("keeps a member's share out of the next member's messages", async () => {
  const late = renewPacket('a', packet);
  logIn('2');
  answer(true);
  await late;
  expect(await readStored()).toEqual(json);
});

it('returns the state of a packet that the device has not stored', async () => {
  const state = { isReceived: true, userReceivedMoney: { cent: 2000 }, remark: '新年' };
  for (const sql of ['DELETE FROM chat_history_message', 'DROP TABLE chat_history_message']) {
    test.database.exec(sql);
    const renewal = renewPacket('a', packet);
    answer(true);
    expect(await renewal).toMatchObject(state);
  }
});
