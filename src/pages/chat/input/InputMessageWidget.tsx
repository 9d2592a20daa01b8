import type { Conversation } from '../../../domain/chat/Conversation';
import { useAppState } from '../../../store/useAppState';
import { useSteady } from '../shared/useSteady';
import styles from './InputMessageWidget.module.css';
import { MessageEditor } from './MessageEditor';

interface Props {
  readonly conversation: Conversation;
  /** Why the member can't write here; stands in the field. */
  readonly disableInputMessage: string | undefined;
}

/** The bar at the foot of a conversation. What was typed before the member was muted is there again afterwards. */
export const InputMessageWidget = ({ conversation, disableInputMessage }: Props) => {
  const isKnown = useAppState(
    ({ chatMyGroups }) =>
      conversation.relationType === 'friend' || chatMyGroups[conversation.relationId] !== undefined,
  );
  const muteText = useSteady(disableInputMessage, isKnown);
  if (muteText === undefined) return <MessageEditor conversation={conversation} />;
  return (
    <div className={styles.bar}>
      <textarea
        aria-label="消息"
        className={styles.field}
        disabled
        placeholder={muteText}
        rows={1}
      />
    </div>
  );
};
