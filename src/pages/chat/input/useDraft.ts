import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { drafts } from '../../../services/chat/drafts';

/** A mentioned member, and the text to insert. */
export interface Mention {
  readonly text: string;
  readonly chatId: string;
}

/** Manages the text being written. The field itself holds the text and the cursor, and the draft is a copy. */
export const useDraft = (conversation: Conversation) => {
  const field = useRef<HTMLTextAreaElement>(null);
  const [text, setText] = useState(() => drafts.find(conversation).text);

  /** Puts the cursor behind the restored text. */
  const restore = useEffectEvent(() => {
    if (field.current) field.current.value = text;
  });
  useLayoutEffect(() => restore(), []);

  /** Copies the field's text to the draft. */
  const keep = (mentions = drafts.find(conversation).mentions) => {
    const present = field.current?.value ?? '';
    drafts.keep(conversation, { text: present, mentions });
    setText(present);
  };

  /** Inserts a text at the cursor's last position, and returns that position. */
  const insert = (inserted: string) => {
    const place = field.current?.selectionStart ?? 0;
    field.current?.setRangeText(inserted, place, place, 'end');
    keep();
    return place;
  };

  const mention = ({ text: name, chatId }: Mention) => {
    if (!name) return;
    insert(`${name} `);
    const { mentions } = drafts.find(conversation);
    keep(new Map([...mentions, [chatId, name.replaceAll('@', '')]]));
  };

  /** Clears the field. Returns its text and the members who are still mentioned in it. */
  const take = () => {
    const { text: written, mentions } = drafts.find(conversation);
    if (field.current) field.current.value = '';
    keep(new Map());
    const mentioned = [...mentions].filter(([, name]) => written.includes(`@${name}`));
    return { written, atChatIds: mentioned.map(([chatId]) => chatId) };
  };

  return { field, text, keep, insert, mention, take };
};
