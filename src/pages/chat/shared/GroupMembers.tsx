import { type ReactNode, useState } from 'react';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { useAppState } from '../../../store/useAppState';
import { PagedList } from '../../../ui/list/PagedList';
import type { PagedListData } from '../../../ui/list/usePagedList';
import { SearchBox } from '../../../ui/pickers/SearchBox';
import styles from './GroupMembers.module.css';

interface Props {
  /** The result of `useGroupMembers`. */
  readonly list: PagedListData<ChatUserInfo>;
  readonly canSearch?: boolean;
  /** Shown before the members, also during a search. */
  readonly first?: ReactNode;
  readonly children: (member: ChatUserInfo, name: string) => ReactNode;
}

const getName = (member: ChatUserInfo) => ChatUserInfo.getDtailName(member) ?? '';

/** The searchable list of a group's members. Friends have the user's own names for them. */
export const GroupMembers = ({ list, canSearch = true, first, children }: Props) => {
  const [searchText, setSearchText] = useState('');
  const friends = useAppState((state) => state.chatMyFriends);
  const wanted = searchText.trim() && searchText.toLowerCase();
  const found = list.rows
    ?.map((member) => friends[member.id] ?? member)
    .filter((member) => getName(member).toLowerCase().includes(wanted));
  return (
    <PagedList
      header={
        <>
          {canSearch && (
            <div className={styles.search}>
              <SearchBox callSearch={setSearchText} hint="搜索" isLive />
            </div>
          )}
          {first}
        </>
      }
      list={{ ...list, rows: found }}
      renderRow={(member) => children(member, getName(member))}
    />
  );
};
