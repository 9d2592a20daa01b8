import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { drafts } from '../../../services/chat/drafts';

/** Who is mentioned, and how. */
export interface Mention {
  readonly text: string;
  readonly chatId: string;
}

/** What is being written. It stands in the field itself, which also knows the cursor's place; the draft follows it. */
export const useDraft = (conversation: Conversation) => {
  const field = useRef<HTMLTextAreaElement>(null);
  const [text, setText] = useState(() => drafts.find(conversation).text);

  /** A text that is put in afterwards has the cursor behind it, where the member goes on writing. */
  const restore = useEffectEvent(() => {
    if (field.current) field.current.value = text;
  });
  useLayoutEffect(() => restore(), []);

  /** Takes over what stands in the field. */
  const keep = (mentions = drafts.find(conversation).mentions) => {
    const present = field.current?.value ?? '';
    drafts.keep(conversation, { text: present, mentions });
    setText(present);
  };

  /** Puts a text where the cursor stands, or stood when the field was left, and gives that place. */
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

  /** Empties the field, and gives its text with those whose mention still stands in it. */
  const take = () => {
    const { text: written, mentions } = drafts.find(conversation);
    if (field.current) field.current.value = '';
    keep(new Map());
    const mentioned = [...mentions].filter(([, name]) => written.includes(`@${name}`));
    return { written, atChatIds: mentioned.map(([chatId]) => chatId) };
  };

  return { field, text, keep, insert, mention, take };
};
