import type { Conversation } from '../../../domain/chat/Conversation';
import styles from './InputMessageWidget.module.css';
import { MessageEditor } from './MessageEditor';

interface Props {
  readonly conversation: Conversation;
  /** Why the member can't write here; stands in the field. */
  readonly disableInputMessage: string | undefined;
}

/** The bar at the foot of a conversation. What was typed before the member was muted is there again afterwards. */
export const InputMessageWidget = ({ conversation, disableInputMessage }: Props) => {
  if (disableInputMessage === undefined) return <MessageEditor conversation={conversation} />;
  return (
    <div className={styles.bar}>
      <textarea
        aria-label="消息"
        className={styles.field}
        disabled
        placeholder={disableInputMessage}
        rows={1}
      />
    </div>
  );
};
