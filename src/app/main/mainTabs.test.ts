import { describe, expect, it } from 'vitest';
import type { AppState } from '../../store/AppState';
import { chooseChatContent, chooseFirstTab, chooseMyContent, hasGift } from './mainTabs';

const state = (isLogin: boolean, sitekey = '', defaultMenu = 0) =>
  ({ isLogin, homeState: { sitekey, defaultMenu } }) as AppState;
const chatState = (code: number | undefined, isOpenChat: boolean, sitekey = '') =>
  ({
    authInfo: { loginTime: 0, ...(code === undefined ? {} : { userType: { code } }) },
    chatConfig: { isOpenChat },
    homeState: { sitekey },
  }) as AppState;

describe('the main screen', () => {
  it.each([
    [state(false), 4, 0],
    [state(false), undefined, 0],
    [state(false, '', 2), undefined, 2],
    [state(false, '', 3), undefined, 0],
    [state(false, '1036'), 0, 4],
    [state(true, '1036'), 3, 3],
    [state(true, '', 7), undefined, 0],
    [state(true, '', 4), 1, 1],
  ])('opens %j with %s on tab %i', (present, index, tab) => {
    expect(chooseFirstTab(present, index)).toBe(tab);
  });

  it.each([
    [chatState(1, true), 'page'],
    [chatState(101, true), 'trialRefused'],
    [chatState(101, false), 'betRecords'],
    [chatState(undefined, true), 'expired'],
    [chatState(undefined, true, '1036'), 'login'],
  ])('shows in the chat tab of %j: %s', (present, content) => {
    expect(chooseChatContent(present)).toBe(content);
  });

  it('asks visitors of some sites to log in, and says on others that the login has expired', () => {
    expect(chooseMyContent(state(false, '1036'))).toBe('login');
    expect(chooseMyContent(state(false))).toBe('expired');
  });

  it.each([
    ['0.01', true],
    ['0.00', false],
    ['', false],
    ['soon', false],
  ])('offers the gift of "%s": %s', (giftMoney, isOffered) => {
    const gift = {
      vipTodayPlusGiftConfig: { openTodayGift: true },
      vipTodayPlusGiftMoney: { giftMoney },
    };
    expect(hasGift(gift as AppState)).toBe(isOffered);
  });
});
