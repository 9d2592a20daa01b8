import type { ReactNode } from 'react';
import { DateRangePick } from '../../ui/pickers/DateRangePick';
import { SearchBox } from '../../ui/pickers/SearchBox';
import styles from './FriendLists.module.css';
import type { useFriendFilter } from './useFriendFilter';

interface Props extends ReturnType<typeof useFriendFilter> {
  readonly hasSearch?: boolean;
  readonly children: ReactNode;
}

/** Lists of friends or their bets, below the filters. */
export const FriendLists = ({ source, choose, hasSearch = true, children }: Props) => (
  <div className={styles.lists}>
    {hasSearch && <SearchBox callSearch={(userName) => choose({ userName }, true)} />}
    <DateRangePick {...source.filter} callback={(days) => choose(days)} />
    {children}
  </div>
);
