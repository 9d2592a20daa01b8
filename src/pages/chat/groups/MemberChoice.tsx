import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { useAppState } from '../../../store/useAppState';
import { LineTitleBar } from '../../../ui/rows/LineTitleBar';
import { GroupMembers } from '../shared/GroupMembers';
import { TickRow } from '../shared/TickRow';
import { useGroupMembers } from '../shared/useGroupMembers';

interface Props {
  readonly group: ChatGroupInfo;
  readonly title: string;
  readonly canSearch: boolean;
  readonly chosenIds: readonly string[];
  readonly onPress: (member: ChatUserInfo) => void;
}

/** Selects members of a group. The owner isn't listed. */
export const MemberChoice = ({ group, title, canSearch, chosenIds, onPress }: Props) => {
  const members = useGroupMembers(group.id);
  // The group's owner may have changed since the page was opened.
  const ownerId = useAppState((state) => (state.chatMyGroups[group.id] ?? group).ownerId);
  return (
    <GroupMembers
      canSearch={canSearch}
      first={<LineTitleBar title={title} />}
      list={{ ...members, rows: members.rows?.filter(({ id }) => id !== ownerId) }}
    >
      {(member, name) => (
        <TickRow
          avatar={member.avatar}
          isChosen={chosenIds.includes(member.id)}
          label={name}
          onToggle={() => onPress(member)}
        />
      )}
    </GroupMembers>
  );
};
