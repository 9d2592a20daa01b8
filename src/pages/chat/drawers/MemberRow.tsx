import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { shortenName } from '../../../domain/chat/shortenName';
import { useAppState } from '../../../store/useAppState';
import { Modal } from '../../../ui/dialog/Modal';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { useSendCommand } from '../../../ui/useSendCommand';
import styles from './Drawers.module.css';

interface Props {
  readonly group: ChatGroupInfo;
  readonly member: ChatUserInfo;
  /** The user's own name for a friend, otherwise the member's nickname. */
  readonly name: string;
  /** Called after the command to remove the member was sent. */
  readonly onRemove: () => void;
}

/** A group member with the role, and the actions that an admin has. */
export const MemberRow = ({ group, member, name, onRemove }: Props) => {
  const sendCommand = useSendCommand();
  const ownId = useAppState((state) => state.chatUserInfo?.id ?? '');
  const isOwner = member.id === group.ownerId;
  const isAdmin = group.adminUsers.includes(member.id);
  const isMuted = group.disabledMessageUsers.includes(member.id);
  const canDecide = group.adminUsers.includes(ownId) && member.id !== ownId;
  const ids = { chatId: member.id, groupId: group.id };

  const mute = () =>
    Modal.confirm(`您确定要把用户${member.nickName ?? ''}${isMuted ? '解禁' : '禁言'}吗？`, {
      okCallback: () => sendCommand(isMuted ? 'enabledUserMessage' : 'disabledUserMessage', ids),
    });

  const remove = () =>
    Modal.confirm(`您确定要把用户${member.nickName ?? ''}移出群${group.name ?? ''}吗？`, {
      okCallback: () => sendCommand('removeUserFromGroup', ids) && onRemove(),
    });

  return (
    <PartyRow
      avatar={member.avatar}
      end={
        <span className={styles.decisions}>
          {canDecide && !isAdmin && (
            <button className={isMuted ? styles.green : undefined} onClick={mute} type="button">
              {isMuted ? '解禁' : '禁言'}
            </button>
          )}
          {canDecide && !isOwner && (
            <button onClick={remove} type="button">
              移除
            </button>
          )}
        </span>
      }
      name={
        <>
          <bdi>{shortenName(name)}</bdi>
          {(isOwner || isAdmin) && (
            <span className={styles.role}>{isOwner ? '群主' : '管理员'}</span>
          )}
        </>
      }
    />
  );
};
