import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { sendMessage } from '../../../services/chat/sendMessage';
import styles from './InputMessageWidget.module.css';

interface Props {
  readonly conversation: Conversation;
  /** Why the member can't write here; stands in the field. */
  readonly disableInputMessage: string | undefined;
}

export const InputMessageWidget = ({ conversation, disableInputMessage }: Props) => {
  const [text, setText] = useState('');
  const send = () => {
    sendMessage(conversation, text, 'text');
    setText('');
  };
  return (
    <div className={styles.bar}>
      <textarea
        aria-label="消息"
        disabled={disableInputMessage !== undefined}
        onChange={({ target }) => setText(target.value)}
        placeholder={disableInputMessage ?? '请输入汀语内容'}
        rows={1}
        value={text}
      />
      <button disabled={!text.trim()} onClick={send} type="button">
        发送
      </button>
    </div>
  );
};
