import type { UnknownAction } from '@reduxjs/toolkit';
import { describe, expect, it, vi } from 'vitest';
import type { ChatUserInfo } from '../domain/chat/ChatUserInfo';
import { type AppState, appReducer } from './AppState';
import { eventBus } from './eventBus';
import { HttpErrorEvent } from './events/NoteEvents';
import { RefreshMessageRecordEvent } from './events/RefreshMessageRecordEvent';
import { RefreshAuthInfoAction } from './slices/authInfo';
import { RefreshChatMyFriendsAction } from './slices/chatMyFriends';
import { RefreshChatUnReadMessageCountAction } from './slices/chatUnReadMessageCount';
import { ChessGameDownloadPercentAction } from './slices/chessGameDownloadPercent';
import { RefreshCurrentChatWindowAction } from './slices/currentChatWindow';
import { RefreshHomeStateAction } from './slices/homeState';
import { RefreshNeedHandleApplyCountAction } from './slices/needHandleApplyCount';
import { PrepareOrderListAction } from './slices/prepareOrderList';

const run = (...actions: UnknownAction[]): AppState =>
  actions.reduce(appReducer, appReducer(undefined, { type: 'start' }));

const friend = (remarkName?: string): ChatUserInfo => ({
  id: '1',
  chatAccount: '1',
  remarkName,
  vipLevelNum: 0,
  messageVideoSet: { isOpen: true, disableFriends: [], openGroups: [] },
});

describe('appReducer', () => {
  it('starts logged out with an unknown balance and five draws to trace', () => {
    expect(run()).toMatchObject({
      isLogin: false,
      userBalance: undefined,
      bettingConfig: { defaultTraceCount: 5 },
      redPacketConfig: { maxCattleQuantity: 10 },
    });
  });

  it.each([
    [{ id: '1', sid: 's', loginTime: 0 }, true],
    [{ id: '90071992547409931', sid: 's', loginTime: 0 }, true],
    [{ id: '0', sid: 's', loginTime: 0 }, false],
    [{ id: '1', loginTime: 0 }, false],
    [{ nickName: '未登录', loginTime: 0 }, false],
  ])('derives the login flag of %j', (authInfo, isLogin) => {
    expect(run(RefreshAuthInfoAction(authInfo)).isLogin).toBe(isLogin);
  });

  it('deletes from the cart only what is there', () => {
    const cart = [{ name: 'a' }, { name: 'b' }] as never;
    const filled = PrepareOrderListAction({ type: 'set', data: cart });
    expect(run(filled, PrepareOrderListAction({ type: 'del', data: 2 })).prepareOrderList).toEqual(
      cart,
    );
    expect(run(filled, PrepareOrderListAction({ type: 'del', data: 1 })).prepareOrderList).toEqual([
      { name: 'a' },
    ]);
  });

  const member = (id: string, sid: string) => ({ id, sid });

  it.each([
    ['a visitor who logs in', [{}, member('1', 's')], 1],
    ['a member with a new session', [member('1', 's'), member('1', 't')], 1],
    ['a member whose login ends', [member('1', 's'), {}], 1],
    ['a member who comes back', [member('1', 's'), {}, member('1', 't')], 1],
    ['the next member', [member('1', 's'), {}, member('2', 't')], 0],
    ['the next member, at once', [member('1', 's'), member('2', 't')], 0],
  ])('leaves the cart to its owner: %s', (_, [first, ...later], count) => {
    const state = run(
      RefreshAuthInfoAction({ ...first, loginTime: 0 }),
      PrepareOrderListAction({ type: 'set', data: [{ name: 'a' }] as never }),
      ...later.map((login) => RefreshAuthInfoAction({ ...login, loginTime: 0 })),
    );
    expect(state.prepareOrderList).toHaveLength(count);
  });

  it.each([
    [[friend('old'), friend()], 'old'],
    [[friend('old'), friend('')], ''],
  ])('keeps a remark name that an update leaves out', (friends, remarkName) => {
    const state = run(
      ...friends.map((chatUserInfo) => RefreshChatMyFriendsAction({ chatUserInfo })),
    );
    expect(state.chatMyFriends['1']?.remarkName).toBe(remarkName);
  });

  it('merges what belongs together and replaces the rest', () => {
    const winner = (lotteryName: string) => ({
      hidedNickName: '',
      winningMoney: '1.00',
      lotteryName,
    });
    const state = run(
      RefreshHomeStateAction({ lotteryRankingData: [winner('a')], sitekey: '1' }),
      RefreshHomeStateAction({ lotteryRankingData: [winner('b')] }),
      ChessGameDownloadPercentAction({ gameId: 3, percent: 30 }),
      ChessGameDownloadPercentAction({ gameId: 3, percent: 10 }),
      RefreshNeedHandleApplyCountAction({ needHandleGroupApplyCount: 4 }),
      RefreshChatUnReadMessageCountAction({ count: 5, plus: 1 }),
      RefreshChatUnReadMessageCountAction({ minus: 8 }),
      RefreshCurrentChatWindowAction({ relationType: 'friend', relationId: '1' }),
      RefreshCurrentChatWindowAction({ relationType: 'friend' }),
    );
    expect(state).toMatchObject({
      homeState: { lotteryRankingData: [winner('a'), winner('b')], sitekey: '1' },
      chessGameDownloadPercent: { 3: 30 },
      needHandleApplyCount: { needHandleFriendApplyCount: 0, needHandleGroupApplyCount: 4 },
      chatUnReadMessageCount: -2,
      currentChatWindow: null,
    });
  });
});

describe('eventBus', () => {
  it('delivers events after the posting step, in order, to those who listened at that time', async () => {
    const seen: string[] = [];
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const end = eventBus.listen(HttpErrorEvent, () => seen.push('gone'));
    eventBus.listen(HttpErrorEvent, () => {
      throw new Error('a listener that fails');
    });
    eventBus.listen(HttpErrorEvent, (event) => seen.push(event.code));
    eventBus.listen(RefreshMessageRecordEvent, () => seen.push('other'));
    eventBus.post(new HttpErrorEvent('1', ''));
    eventBus.post(new HttpErrorEvent('2', ''));
    end();
    eventBus.listen(HttpErrorEvent, () => seen.push('late'));
    expect(seen).toEqual([]);
    await new Promise((resolve) => setTimeout(resolve, 5));
    expect(seen).toEqual(['1', '2']);
    expect(log).toHaveBeenCalledTimes(2);
  });
});
