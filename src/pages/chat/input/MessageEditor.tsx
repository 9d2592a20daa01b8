import { type MouseEvent, useRef } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { sendMessage } from '../../../services/chat/sendMessage';
import { AtGroupUserEvent, CloseChatInputEvent } from '../../../store/events/ChatEvents';
import { store } from '../../../store/store';
import { useEvent } from '../../../store/useEvent';
import { Button } from '../../../ui/Button';
import { showToast } from '../../../ui/dialog/showToast';
import { Icon } from '../../../ui/Icon';
import { iconKeyboard, iconPlusCircle, iconSmile } from '../../../ui/icons/chat';
import { InputAttachs } from './InputAttachs';
import styles from './InputMessageWidget.module.css';
import { SelectEmoji } from './SelectEmoji';
import { type Mention, useDraft } from './useDraft';
import { type PanelName, usePanel } from './usePanel';

/** Keeps the phone's keyboard open when a button is pressed. */
const keepFocus = (event: MouseEvent) => event.preventDefault();

/** In milliseconds. A second tap within this time was meant for the button that was there before. */
const DOUBLE_TAP = 300;

/** The field for a message with its buttons, and the panels that open below it. */
export const MessageEditor = ({ conversation }: { readonly conversation: Conversation }) => {
  const { relationType, relationId } = conversation;
  const { field, text, keep, insert, mention, take } = useDraft(conversation);
  const { panel, openPanel, closePanel } = usePanel();
  const sentAt = useRef(-DOUBLE_TAP);

  const mentionAndFocus = (member: Mention) => {
    mention(member);
    field.current?.focus();
  };

  /** In a group, typing "@" opens the list of members. */
  const chooseMention = async (place: number) => {
    if (relationType !== 'group' || field.current?.value[place - 1] !== '@') return;
    const member = await RouteHelper.pushWidget('SelectAtGroupUser', { groupId: relationId });
    if (member) mentionAndFocus(member);
  };

  const followTyping = () => {
    const { value, selectionStart } = field.current ?? { value: '', selectionStart: 0 };
    keep();
    if (value.length > text.length) chooseMention(selectionStart);
  };

  const send = () => {
    // Nothing can be sent without the user's chat profile, so the text stays.
    if (!store.getState().chatUserInfo) {
      showToast('聊天未连接，请稍后重试');
      return;
    }
    sentAt.current = performance.now();
    const { written, atChatIds } = take();
    sendMessage(conversation, written, 'text', atChatIds);
    if (panel !== 'emoji') field.current?.focus();
  };

  const toggle = (name: PanelName) => {
    // This button replaces "发送" once the field is empty.
    if (name === 'attachments' && performance.now() - sentAt.current < DOUBLE_TAP) return;
    if (panel === name) {
      closePanel();
      field.current?.focus();
    } else {
      field.current?.blur();
      // Before Chrome 153, the first emoji would otherwise move the field's cursor to the start.
      getSelection()?.removeAllRanges();
      openPanel(name);
    }
  };

  useEvent(AtGroupUserEvent, ({ groupId, ...member }) => {
    if (relationType === 'group' && groupId === relationId) mentionAndFocus(member);
  });
  useEvent(CloseChatInputEvent, () => {
    field.current?.blur();
    closePanel();
  });

  return (
    <>
      <div className={styles.bar}>
        <div className={styles.room} data-text={text} style={{ maxHeight: screen.height / 5 }}>
          <textarea
            aria-label="消息"
            className={styles.field}
            onInput={followTyping}
            onFocus={closePanel}
            placeholder="请输入汀语内容"
            ref={field}
            rows={1}
          />
        </div>
        <button
          aria-expanded={panel === 'emoji'}
          aria-label="表情"
          onClick={() => toggle('emoji')}
          onMouseDown={keepFocus}
          type="button"
        >
          <Icon path={panel === 'emoji' ? iconKeyboard : iconSmile} size={84} />
        </button>
        {text.trim() ? (
          <Button className={styles.send} onClick={send} onMouseDown={keepFocus}>
            发送
          </Button>
        ) : (
          <button
            aria-expanded={panel === 'attachments'}
            aria-label="更多"
            onClick={() => toggle('attachments')}
            onMouseDown={keepFocus}
            type="button"
          >
            <Icon path={panel === 'attachments' ? iconKeyboard : iconPlusCircle} size={84} />
          </button>
        )}
      </div>
      {panel === 'emoji' && (
        <SelectEmoji
          conversation={conversation}
          insertText={(emoji) => chooseMention(insert(emoji))}
        />
      )}
      {panel === 'attachments' && <InputAttachs conversation={conversation} />}
    </>
  );
};
