import { EVERYBODY } from '../../../domain/chat/everybody';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { useAppState } from '../../../store/useAppState';
import { Icon } from '../../../ui/Icon';
import { iconAddGroup } from '../../../ui/icons/chat';
import { Page } from '../../../ui/page/Page';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { GroupMembers } from '../shared/GroupMembers';
import { useGroupMembers } from '../shared/useGroupMembers';
import styles from './SelectAtGroupUser.module.css';

const everybody = { text: '所有人', chatId: EVERYBODY };

/** Closes with the member to mention. Uses the public nickname, not the user's own name for a friend. */
export const SelectAtGroupUser = ({ groupId }: PageArgs<'SelectAtGroupUser'>) => {
  const { close } = usePage<'SelectAtGroupUser'>();
  const members = useGroupMembers(groupId);
  const isAdmin = useAppState(({ chatMyGroups, chatUserInfo }) =>
    chatMyGroups[groupId]?.adminUsers.includes(chatUserInfo?.id ?? ''),
  );
  return (
    <Page>
      <GroupMembers
        first={
          isAdmin && (
            <button className={styles.everybody} onClick={() => close(everybody)} type="button">
              <span>
                <Icon path={iconAddGroup} size={84} />
              </span>
              全体成员
            </button>
          )
        }
        list={members}
      >
        {({ id, avatar, nickName = '' }, name) => (
          <PartyRow
            avatar={avatar}
            name={name}
            onOpen={() => close({ text: nickName, chatId: id })}
          />
        )}
      </GroupMembers>
    </Page>
  );
};
