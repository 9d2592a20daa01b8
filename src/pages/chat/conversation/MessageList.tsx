import { useLayoutEffect, useRef } from 'react';
import { Virtualizer, type VirtualizerHandle } from 'virtua';
import { type Conversation, isSameConversation } from '../../../domain/chat/Conversation';
import { DateUtil } from '../../../domain/time/DateUtil';
import { eventBus } from '../../../store/eventBus';
import { CloseChatInputEvent, SendMessageEvent } from '../../../store/events/ChatEvents';
import { useAppState } from '../../../store/useAppState';
import { useEvent } from '../../../store/useEvent';
import { LoadingRing } from '../../../ui/list/LoadingRing';
import { arrangeLines, type Line } from './arrangeLines';
import { describeSender } from './describeSender';
import { InfoLine, ReceiptLine } from './InfoLine';
import { MessageLine } from './MessageLine';
import styles from './MessageList.module.css';
import { MessageRow } from './MessageRow';
import { openMessageActions } from './openMessageActions';
import { useMessages } from './useMessages';

/** So near to its end, in CSS pixels, the list follows what is new. */
const END = 40;
/** So near to its beginning it reads on, so that older messages are there before anybody has to wait. */
const BEGINNING = 3000;
const everybody = '0000000000';

interface Props {
  readonly conversation: Conversation;
  /** The ids of the messages that are being chosen, if any are. */
  readonly checked: readonly string[] | undefined;
  readonly onCheck: (uuid: string) => void;
}

/** What has been said in a conversation, as far back as the reader goes. */
export const MessageList = ({ conversation, checked, onCheck }: Props) => {
  const { relationType, relationId } = conversation;
  const { messages, isPageAdded, isLoading, loadOlder } = useMessages(conversation);
  const own = useAppState((state) => state.chatUserInfo);
  const friends = useAppState((state) => state.chatMyFriends);
  const group = useAppState(({ chatMyGroups }) =>
    relationType === 'group' ? chatMyGroups[relationId] : undefined,
  );
  const today = useAppState(({ localTime }) =>
    DateUtil.getBeginDayOfToday(new Date(localTime)).getTime(),
  );
  const isGone = relationType === 'friend' && !friends[relationId];
  const { lines, lastOf, endedPackets } = arrangeLines(isGone ? [] : messages);

  const list = useRef<VirtualizerHandle>(null);
  const isAtEnd = useRef(true);
  const stayAtEnd = () => {
    if (isAtEnd.current) list.current?.scrollToIndex(lines.length - 1, { align: 'end' });
  };
  useLayoutEffect(stayAtEnd);
  useEvent(SendMessageEvent, (event) => {
    if (!isSameConversation(event.conversation, conversation)) return;
    isAtEnd.current = true;
    stayAtEnd();
  });
  const followScroll = (offset: number) => {
    const { scrollSize = 0, viewportSize = 0 } = list.current ?? {};
    isAtEnd.current = scrollSize - viewportSize - offset < END;
    if (offset < BEGINNING) loadOlder();
  };

  const renderLine = (line: Line) => {
    if ('above' in line)
      return <InfoLine key={`above ${line.above}`} text="------以下为新消息-----" today={today} />;
    const { uuid = '', messageType, messageContent = '', timeline, from = '' } = line;
    if (line.isRevoke === 1 || messageType === 'info') {
      const text = line.isRevoke === 1 ? '消息已被撤回' : messageContent;
      return <InfoLine key={uuid} text={text} timeline={timeline} today={today} />;
    }
    if (messageType === 'receiveRedPacket') return <ReceiptLine key={uuid} text={messageContent} />;
    const isOwn = from === own?.id;
    const last = lastOf.get(from);
    const sender =
      last && !isOwn
        ? describeSender(last, friends[from], group)
        : { avatar: (isOwn ? own : friends[relationId])?.avatar };
    const isMention =
      'atChatIds' in line &&
      line.atChatIds.some((chatId) => chatId === own?.id || chatId === everybody);
    return (
      <MessageLine
        isChecked={checked?.includes(uuid)}
        key={uuid}
        onCheck={() => onCheck(uuid)}
        onLongPress={() =>
          openMessageActions({
            message: line,
            conversation,
            nickName: last?.fromNickName ?? '',
            onCheck: () => onCheck(uuid),
          })
        }
      >
        <MessageRow
          endedPackets={endedPackets}
          isMention={isMention}
          isOwn={isOwn}
          message={line}
          sender={sender}
          today={today}
        />
      </MessageLine>
    );
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a tap beside the input closes it
    <div className={styles.list} onClick={() => eventBus.post(new CloseChatInputEvent())}>
      {isLoading && (
        <div className={styles.loading}>
          <LoadingRing />
        </div>
      )}
      <Virtualizer
        as="ul"
        data={lines}
        item="li"
        onResize={stayAtEnd}
        onScroll={followScroll}
        ref={list}
        shift={isPageAdded}
      >
        {renderLine}
      </Virtualizer>
    </div>
  );
};
