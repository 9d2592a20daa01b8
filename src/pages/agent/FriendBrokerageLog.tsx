import { useState } from 'react';
import type { UserBrokerageMoneyLog } from '../../domain/agent/UserBrokerageMoneyLog';
import type { BalanceLog } from '../../domain/money/BalanceLog';
import { DateRange } from '../../domain/time/DateRange';
import { DateUtil } from '../../domain/time/DateUtil';
import type { PageArgs } from '../../navigation/Pages';
import { OauthApi } from '../../server/apis/OauthApi';
import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { type Column, ColumnList } from '../../ui/list/ColumnList';
import { Tabs } from '../../ui/list/Tabs';
import { usePagedList } from '../../ui/list/usePagedList';
import { Page } from '../../ui/page/Page';
import { useToday } from '../../ui/useToday';
import { FriendLists } from './FriendLists';
import { useFriendFilter } from './useFriendFilter';

type Narrowed = Pick<ReturnType<typeof useFriendFilter>, 'source'>;

/** Only lottery bets have a draw. */
const namePlayMode = ({ expect, playMode }: UserBrokerageMoneyLog) =>
  expect.length < 2 ? playMode : '数字游戏';

const earningColumns: readonly Column<UserBrokerageMoneyLog>[] = [
  { head: '账号', read: ({ bettingUserName }) => bettingUserName, share: 2 },
  { head: '玩法', read: namePlayMode, share: 2 },
  { head: '游戏', read: ({ lotteryName }) => lotteryName, share: 2 },
  { head: '打码', read: ({ totalBettingMoney }) => totalBettingMoney, isFigure: true },
  { head: '礼金', read: ({ brokerageMoney }) => brokerageMoney, isFigure: true },
];

/** The list has no `getKey`, because the records have no id and equal ones can be different bets. */
const Earnings = ({ source }: Narrowed) => {
  const list = usePagedList({
    fetch: (currentPage, days) =>
      UserBrokerageApi.findUserBrokerageLog({
        currentPage,
        pageSize: 20,
        ...DateRange.toTimes(days),
      }),
    ...source,
  });
  return <ColumnList columns={earningColumns} list={list} />;
};

const claimColumns: readonly Column<BalanceLog>[] = [
  { head: '领取金额', read: ({ changeMoney }) => changeMoney },
  {
    head: '领取时间',
    read: ({ createdTime }) => DateUtil.formatDateTimeFromMilliseconds(createdTime),
    share: 2,
  },
  { head: '领取状态', read: () => '领取成功' },
];

const Claims = ({ source }: Narrowed) => {
  const list = usePagedList({
    fetch: (currentPage, days) =>
      OauthApi.getBalanceLogs({
        logType: 'RECOMMEND_USER_CASH_GIFT',
        currentPage,
        pageSize: 20,
        ...DateRange.toTimes(days),
      }),
    ...source,
  });
  return <ColumnList columns={claimColumns} list={list} />;
};

/** The commission from friends' bets, and the agent's claims. */
export const FriendBrokerageLog = ({ list, startDate }: PageArgs<'FriendBrokerageLog'>) => {
  const { source, choose } = useFriendFilter(startDate);
  const today = useToday();
  const [shown, setShown] = useState(list);
  return (
    <Page
      right={
        <button type="button" onClick={() => choose(DateRange.ofToday(today))}>
          今天
        </button>
      }
    >
      <FriendLists choose={choose} hasSearch={false} source={source}>
        <Tabs
          canSwipe={false}
          look="pair"
          onSelect={(value) => {
            setShown(value);
            choose();
          }}
          selected={shown}
          tabs={[
            { value: 'logs', label: '礼金记录', content: <Earnings source={source} /> },
            { value: 'history', label: '领取记录', content: <Claims source={source} /> },
          ]}
        />
      </FriendLists>
    </Page>
  );
};
