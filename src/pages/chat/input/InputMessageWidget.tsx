import type { Conversation } from '../../../domain/chat/Conversation';
import styles from './InputMessageWidget.module.css';
import { MessageEditor } from './MessageEditor';

interface Props {
  readonly conversation: Conversation;
  /** The reason why the user can't write here, which the field shows. */
  readonly disableInputMessage: string | undefined;
}

/** The input bar of a conversation. Text that was typed before the user was muted returns afterwards. */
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
