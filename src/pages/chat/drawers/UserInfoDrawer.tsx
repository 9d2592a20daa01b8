import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { useAppState } from '../../../store/useAppState';
import { DrawerFrame } from '../../../ui/dialog/DrawerFrame';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';

interface Props {
  /** The friend's chat id. */
  readonly relationId: string;
  /** Leaves the conversation, and with it the drawer. */
  readonly onLeave: () => void;
}

export const UserInfoDrawer = ({ relationId }: Props) => {
  const friend = useAppState((state) => state.chatMyFriends[relationId]);
  if (!friend) return <NoRecordPage text="好友不存在" />;
  return <DrawerFrame head={ChatUserInfo.getDtailName(friend)}>{friend.chatAccount}</DrawerFrame>;
};
