import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { VipIcon } from '../../../ui/VipIcon';
import styles from './ContactRows.module.css';

interface Props {
  readonly friend: ChatUserInfo;
  readonly isFirst: boolean;
}

/** A friend in the contacts. Opens the conversation. */
export const FriendRow = ({ friend, isFirst }: Props) => {
  const { id, avatar, vipLevelNum, online } = friend;
  const name = ChatUserInfo.getDtailName(friend) ?? '';
  return (
    <PartyRow
      avatar={avatar}
      end={
        <span className={online ? `${styles.state} ${styles.online}` : styles.state}>
          {online ? '在线' : '离线'}
        </span>
      }
      isFirst={isFirst}
      name={
        <>
          <VipIcon level={vipLevelNum} />
          {name}
        </>
      }
      onOpen={() =>
        RouteHelper.pushWidget('ChatWindow', {
          title: name,
          relationType: 'friend',
          relationId: id,
        })
      }
    />
  );
};
