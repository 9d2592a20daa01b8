import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { VipIcon } from '../../../ui/VipIcon';
import styles from './ContactRows.module.css';
import { openConversation } from './openConversation';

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
      onOpen={() => openConversation({ title: name, relationType: 'friend', relationId: id })}
    />
  );
};
