import { useState } from 'react';
import type { UserBrokerageUser } from '../../domain/agent/UserBrokerageUser';
import { DateRange } from '../../domain/time/DateRange';
import { usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { iconBack } from '../../ui/icons/common';
import { type Column, ColumnList } from '../../ui/list/ColumnList';
import { usePagedList } from '../../ui/list/usePagedList';
import { Page } from '../../ui/page/Page';
import { TitleIcon } from '../../ui/page/TitleBar';
import { useToday } from '../../ui/useToday';
import { FriendLists } from './FriendLists';
import styles from './FriendUsers.module.css';
import { useFriendFilter } from './useFriendFilter';

const columns: readonly Column<UserBrokerageUser>[] = [
  { head: '账号', read: ({ userName }) => userName },
  { head: '有效投注', read: ({ totalBettingMoney }) => totalBettingMoney, isFigure: true },
  { head: '活跃好友', read: ({ activeUserCount }) => activeUserCount, isFigure: true },
  { head: '推荐人数', read: ({ sonUserCount }) => sonUserCount, isFigure: true },
];

/** The users invited by the agent. Each of them opens the list of users whom they invited. */
export const FriendUsers = ({ startDate }: PageArgs<'FriendUsers'>) => {
  const page = usePage<'FriendUsers'>();
  const { source, choose } = useFriendFilter(startDate);
  const today = useToday();
  const [parent, setParent] = useState<UserBrokerageUser>();
  const list = usePagedList({
    fetch: (currentPage, { userName, parentId, ...days }) =>
      UserBrokerageApi.findSonBrokerageUsers({
        ...DateRange.toTimes(days),
        parentId,
        userName,
        currentPage,
      }),
    ...source,
    filter: { ...source.filter, parentId: parent?.uid ?? '0' },
    getKey: ({ uid }) => uid,
  });

  const openFriend = (friend: UserBrokerageUser) => {
    setParent(friend);
    choose({}, true);
  };
  /** Returns to the agent's own friends from any level. The back key closes the page. */
  const leaveFriend = () => {
    setParent(undefined);
    choose();
  };

  return (
    <Page
      left={
        <TitleIcon
          icon={iconBack}
          label="返回"
          onClick={parent ? leaveFriend : () => page.close()}
        />
      }
      right={
        <button type="button" onClick={() => choose(DateRange.ofToday(today), true)}>
          今天
        </button>
      }
    >
      <FriendLists choose={choose} source={source}>
        <ColumnList
          columns={columns}
          getOpener={(friend) => (friend.sonUserCount > 0 ? () => openFriend(friend) : undefined)}
          header={
            <p className={styles.caption}>
              {parent
                ? `好友：${parent.userName} 推荐的会员`
                : `好友列表：${list.failed && !list.rows ? '--' : (list.paginator.totalCount ?? 0)}人`}
            </p>
          }
          list={list}
        />
      </FriendLists>
    </Page>
  );
};
