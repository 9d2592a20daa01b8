import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import type { Conversation } from '../../../domain/chat/Conversation';
import { useAppState } from '../../../store/useAppState';
import { useContacts } from '../../../ui/chat/useContacts';

/** A friend or group that a message can be sent to. */
export interface Target extends Conversation {
  readonly key: string;
  readonly friend?: ChatUserInfo;
  readonly group?: ChatGroupInfo;
}

const canSpeak = (
  { adminUsers, disabledMessage, disabledMessageUsers }: ChatGroupInfo,
  id: string,
) => adminUsers.includes(id) || !(disabledMessage || disabledMessageUsers.includes(id));

const describeGroup = (group: ChatGroupInfo): Target => ({
  key: `group ${group.id}`,
  relationType: 'group',
  relationId: group.id,
  group,
});

const describeFriend = (friend: ChatUserInfo): Target => ({
  key: `friend ${friend.id}`,
  relationType: 'friend',
  relationId: friend.id,
  friend,
});

/** Returns the groups in which the user may write, then the friends. Filters both by the searched name. */
export const useTargets = (searchText: string): readonly Target[] => {
  const ownId = useAppState((state) => state.chatUserInfo?.id ?? '');
  const { groups, friends } = useContacts(searchText);
  const open = groups.filter((group) => canSpeak(group, ownId));
  return [...open.map(describeGroup), ...friends.map(describeFriend)];
};
