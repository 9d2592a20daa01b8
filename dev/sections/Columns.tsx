/*
 * Shows the same three friends in two tabs, one whose rows can open and one whose rows can't.
 * FriendList feeds a fixed page through usePagedList into ColumnList, and an opened row writes its
 * name into the header.
 */
import { useState } from 'react';
import { Paginator } from '../../src/domain/paging/Paginator';
import { type Column, ColumnList } from '../../src/ui/list/ColumnList';
import { Tabs } from '../../src/ui/list/Tabs';
import { usePagedList } from '../../src/ui/list/usePagedList';
import styles from './Lists.module.css';

interface Friend {
  readonly name: string;
  readonly bets: string;
  readonly friends: number;
}

/**
 * The figures range from zero to nine digits before the point, and one friend has a count of 0,
 * which decides whether the row opens.
 */
const friends: readonly Friend[] = [
  { name: 'shenyu', bets: '1286.50', friends: 12 },
  { name: 'zhouning2027', bets: '123456789.00', friends: 0 },
  { name: 'baihe', bets: '0.00', friends: 3 },
];

const columns: readonly Column<Friend>[] = [
  { head: '账号', read: ({ name }) => name, share: 2 },
  { head: '有效投注', read: ({ bets }) => bets, isFigure: true },
  { head: '推荐人数', read: ({ friends: count }) => count, isFigure: true },
];

/**
 * Without canOpen the spread adds no getOpener at all. With it, the row with 12 friends gets an
 * opener and the row with 0 gets undefined.
 */
const FriendList = ({ canOpen }: { readonly canOpen: boolean }) => {
  const [opened, setOpened] = useState('');
  // The fetch ignores the page it's asked for and gives the whole list with the initial paginator.
  const list = usePagedList({
    fetch: async () => ({ data: friends, paginator: Paginator.initial }),
  });
  return (
    <ColumnList
      columns={columns}
      header={<p className={styles.caption}>好友：{opened}</p>}
      list={list}
      {...(canOpen && {
        getOpener: ({ name, friends: count }: Friend) =>
          count > 0 ? () => setOpened(name) : undefined,
      })}
    />
  );
};

/** Column lists with and without rows that can be opened. */
export const Columns = () => (
  <div className={styles.box}>
    <Tabs
      canSwipe={false}
      look="pair"
      tabs={[
        { value: 'open', label: '我的好友', content: <FriendList canOpen /> },
        { value: 'shown', label: '礼金记录', content: <FriendList canOpen={false} /> },
      ]}
    />
  </div>
);
