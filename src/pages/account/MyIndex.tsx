/*
 * Gathers the member's balances, VIP state, commission and message count, and shows them above
 * grouped links. Each value loads on its own, and a missing one falls back to a hidden row or a
 * plain label, so the page needn't wait for all of them. Pulling down reloads everything, the
 * balance included. Switching tabs goes through goMainAppIndex, which the main screen passes in.
 */
import { useEffect } from 'react';
import type { PageArgs } from '../../navigation/Pages';
import { GAME_HALL, HOME } from '../../navigation/tabs';
import { MessageApi } from '../../server/apis/MessageApi';
import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { reloadBalance } from '../../services/account/balance';
import { savings } from '../../services/account/savings';
import { vipStatus } from '../../services/account/vip';
import { agentSettings } from '../../services/platformSettings';
import { useAppState } from '../../store/useAppState';
import { iconAddUser, iconLedger, iconMail, iconSettings } from '../../ui/icons/account';
import { iconTrace } from '../../ui/icons/betting';
import { iconChart } from '../../ui/icons/common';
import { iconGift, iconReceipt } from '../../ui/icons/main';
import { PulledPage } from '../../ui/page/PulledPage';
import { LineSection } from '../../ui/rows/LineSection';
import { type MenuRow, MenuRows } from '../../ui/rows/MenuRows';
import { useLoad } from '../../ui/useLoad';
import { useShared } from '../../ui/useShared';
import { ActionMenu } from './centre/ActionMenu';
import { MyHeader } from './centre/MyHeader';
import { confirmLogOut } from './shared/confirmLogOut';

/** The member's tab: balances and links to everything about the account. */
export const MyIndex = ({ goMainAppIndex }: PageArgs<'MyIndex'>) => {
  const vip = useShared(vipStatus);
  const saved = useShared(savings);
  const commission = useLoad(UserBrokerageApi.getCanReceiveBrokerageMoney);
  const messages = useLoad(MessageApi.getNewMessageCount);
  const agents = useShared(agentSettings);
  // Drives both the reload and the loading state of the page. A further load has to be listed here
  // to take part in either.
  const loads = [vip, saved, commission, messages, agents];
  const reload = () => {
    // The balance is not among `loads`, so it needs its own call and doesn't count towards
    // isLoading.
    reloadBalance();
    for (const load of loads) load.reload();
  };
  // Runs once per mount. `void` drops the returned value, because an effect may return nothing but
  // a cleanup function.
  useEffect(() => void reloadBalance(), []);

  // Stays false until the configuration is in the store, which keeps the gift row hidden until
  // then.
  const hasGift = useAppState((state) => state.vipTodayPlusGiftConfig?.openTodayGift ?? false);
  const hasReport = useAppState((state) => state.showUserReport);
  // A count not loaded yet is treated as 0, and 0 gives no dot rather than a dot reading "0".
  const messageCount = messages.value ?? 0;

  // The dot for friends depends on the commission: 12.5 gives 领取, while 0, a missing value or text
  // that isn't a number gives 礼金. Rows with onReturn reload their figure after their page closes,
  // since it may have changed there. Each group's first text is its React key, so these texts must
  // differ between groups.
  const groups: readonly (readonly MenuRow[])[] = [
    [
      { icon: iconReceipt, text: '投注记录', page: 'MyOrderIndex' },
      { icon: iconTrace, text: '追号记录', page: 'TraceOrderRecord' },
      {
        icon: iconGift,
        text: '每日加奖',
        page: 'VipTodayDetail',
        isShown: hasGift,
      },
    ],
    [
      { icon: iconLedger, text: '账户明细', page: 'BalanceRecordLogs' },
      {
        icon: iconChart,
        text: '个人报表',
        page: 'UserReportIndex',
        isShown: hasReport,
      },
      {
        icon: iconAddUser,
        text: '推荐好友',
        page: 'FriendIndex',
        dot: Number(commission.value ?? 0) > 0 ? '领取' : '礼金',
        isShown: agents.value?.isOpen ?? false,
        onReturn: commission.reload,
      },
    ],
    [
      {
        icon: iconMail,
        text: '个人消息',
        page: 'MessageRecord',
        dot: messageCount >= 1 ? String(messageCount) : undefined,
        onReturn: messages.reload,
      },
      { icon: iconSettings, text: '更多设置', page: 'MySettings' },
    ],
  ];

  // Logging out passes the move to the home tab as a callback to confirmLogOut, so it isn't made
  // by the press itself.
  return (
    <PulledPage
      left={
        <button type="button" onClick={() => goMainAppIndex(GAME_HALL)}>
          游戏
        </button>
      }
      right={
        <button type="button" onClick={() => confirmLogOut(() => goMainAppIndex(HOME))}>
          退出
        </button>
      }
      isLoading={loads.some((load) => load.isLoading)}
      onRefresh={reload}
    >
      <MyHeader vip={vip} savings={saved} />
      <ActionMenu />
      {groups.map((rows) => (
        <LineSection key={rows[0]?.text}>
          <MenuRows rows={rows} />
        </LineSection>
      ))}
    </PulledPage>
  );
};
