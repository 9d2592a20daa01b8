import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import type { PageArgs } from '../../../navigation/Pages';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { useAppState } from '../../../store/useAppState';
import { LineActionBar } from '../../../ui/rows/LineActionBar';

/** The friends and groups, each of which leads to its conversation. */
export const FriendGroupsPage = () => {
  const friends = useAppState((state) => state.chatMyFriends);
  const groups = useAppState((state) => state.chatMyGroups);
  const conversations: readonly PageArgs<'ChatWindow'>[] = [
    ...Object.values(friends).map((friend) => ({
      title: ChatUserInfo.getDtailName(friend) ?? '',
      relationType: 'friend' as const,
      relationId: friend.id,
    })),
    ...Object.values(groups).map(({ id, name = '' }) => ({
      title: name,
      relationType: 'group' as const,
      relationId: id,
    })),
  ];
  return conversations.map((conversation) => (
    <LineActionBar
      key={`${conversation.relationType} ${conversation.relationId}`}
      onClicked={() => RouteHelper.pushWidget('ChatWindow', conversation)}
      text={conversation.title}
    />
  ));
};
