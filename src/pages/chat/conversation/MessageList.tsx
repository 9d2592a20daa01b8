import { useLayoutEffect, useRef } from 'react';
import { Virtualizer, type VirtualizerHandle } from 'virtua';
import type { Conversation } from '../../../domain/chat/Conversation';
import { eventBus } from '../../../store/eventBus';
import { CloseChatInputEvent } from '../../../store/events/ChatEvents';
import styles from './MessageList.module.css';
import { useMessages } from './useMessages';

interface Props {
  readonly conversation: Conversation;
}

export const MessageList = ({ conversation }: Props) => {
  const { messages, loadOlder } = useMessages(conversation);
  const list = useRef<VirtualizerHandle>(null);
  useLayoutEffect(() => {
    list.current?.scrollToIndex(messages.length - 1, { align: 'end' });
  }, [messages]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a tap beside the input closes it
    <div className={styles.list} onClick={() => eventBus.post(new CloseChatInputEvent())}>
      <Virtualizer
        as="ul"
        data={messages}
        item="li"
        onScroll={(offset) => offset === 0 && loadOlder()}
        ref={list}
      >
        {(message) => <p key={message.uuid}>{message.messageContent}</p>}
      </Virtualizer>
    </div>
  );
};
