import { ChatMessage } from '../../../domain/chat/ChatMessage';
import { describeMessage } from '../../../domain/chat/describeMessage';
import { DateUtil } from '../../../domain/time/DateUtil';
import { deleteConversation } from '../../../services/chat/conversations';
import { showToast } from '../../../ui/dialog/showToast';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { SwipeRow } from '../../../ui/rows/SwipeRow';
import { useToday } from '../../../ui/useToday';
import styles from './ConversationRow.module.css';
import { openConversation } from './openConversation';
import type { ListedConversation } from './useConversations';

/** Describes the last message in one line. Returns undefined if it can't be read. */
const describe = ({ content, relationType, isRevoke }: ListedConversation) => {
  if (isRevoke) return '[消息已被撤回]';
  try {
    return describeMessage(ChatMessage.fromText(content, relationType));
  } catch {
    return undefined;
  }
};

/** A conversation with its last message. A swipe to the left reveals the button that deletes it. */
export const ConversationRow = ({
  conversation,
}: {
  readonly conversation: ListedConversation;
}) => {
  const { relationType, relationId, name, avatar, timeline, unReadCount } = conversation;
  const today = useToday();
  const description = describe(conversation);
  if (description === undefined) return null;
  const isMentioned =
    relationType === 'group' && conversation.isMentioned === 1 && conversation.isRevoke === 0;
  const remove = async () => {
    if (!(await deleteConversation({ relationType, relationId })))
      showToast('删除失败，请稍后重试');
  };
  return (
    <SwipeRow action="删除" onAction={remove}>
      <PartyRow
        avatar={avatar}
        count={unReadCount}
        name={
          <span className={styles.head}>
            <span className={styles.name}>{name}</span>
            <time>{DateUtil.buildTimeline(timeline, today)}</time>
          </span>
        }
        note={
          <>
            {isMentioned && <span className={styles.mention}>[有人@我]</span>}
            {description}
          </>
        }
        onOpen={() => openConversation({ title: name, relationType, relationId })}
      />
    </SwipeRow>
  );
};
