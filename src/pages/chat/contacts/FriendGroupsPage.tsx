import { useState } from 'react';
import { useContacts } from '../../../ui/chat/useContacts';
import { RowList } from '../../../ui/list/RowList';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';
import { SearchBox } from '../../../ui/pickers/SearchBox';
import { useSendCommand } from '../../../ui/useSendCommand';
import { ContactEntries } from './ContactEntries';
import { FriendRow } from './FriendRow';
import { GroupRow } from './GroupRow';

/** The friends and groups, each of which opens its conversation. Above them are the buttons for adding more. */
export const FriendGroupsPage = () => {
  const [searchText, setSearchText] = useState('');
  const { groups, friends } = useContacts(searchText);
  const rows = [...groups.map((group) => ({ group })), ...friends.map((friend) => ({ friend }))];
  const send = useSendCommand();
  /** The answers replace the lists in the store. */
  const refresh = () => {
    if (send('getMyFriends')) send('getMyGroups');
  };

  return (
    <RowList
      header={
        <>
          <SearchBox callSearch={setSearchText} hint="搜索好友群" isLive />
          <ContactEntries />
          {searchText && rows.length === 0 && <NoRecordPage text="没有找到相关的记录" />}
        </>
      }
      onRefresh={refresh}
      rows={rows}
    >
      {(row) =>
        'group' in row ? (
          <GroupRow
            group={row.group}
            isFirst={row.group === groups[0]}
            key={`group ${row.group.id}`}
          />
        ) : (
          <FriendRow friend={row.friend} isFirst={row.friend === friends[0]} key={row.friend.id} />
        )
      }
    </RowList>
  );
};
