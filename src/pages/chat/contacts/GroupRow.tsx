import type { ChatGroupInfo } from '../../../domain/chat/ChatGroupInfo';
import { DateUtil } from '../../../domain/time/DateUtil';
import { Icon } from '../../../ui/Icon';
import { iconForward } from '../../../ui/icons/common';
import { PartyRow } from '../../../ui/rows/PartyRow';
import styles from './ContactRows.module.css';
import { openConversation } from './openConversation';

interface Props {
  readonly group: ChatGroupInfo;
  readonly isFirst: boolean;
}

/** A group in the contacts. Opens its conversation. */
export const GroupRow = ({ group, isFirst }: Props) => {
  const { id, name = '', avatar, brief, createdTime, userCount = 0 } = group;
  return (
    <PartyRow
      avatar={avatar}
      end={
        <span className={styles.size}>
          ({userCount}人)
          <Icon path={iconForward} size={54} />
        </span>
      }
      isFirst={isFirst}
      name={name}
      note={brief || `创建于:${DateUtil.formatDate(new Date(createdTime))}`}
      onOpen={() => openConversation({ title: name, relationType: 'group', relationId: id })}
    />
  );
};
