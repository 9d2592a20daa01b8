import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { emojiCodePoints } from '../../../domain/chat/emojiCodePoints';
import { sendMessage } from '../../../services/chat/sendMessage';
import { Sticker } from '../../../ui/chat/Sticker';
import { listStickers } from '../../../ui/chat/stickers';
import { iconMushroom, iconSmile, iconSticker } from '../../../ui/icons/chat';
import { iconClock } from '../../../ui/icons/common';
import { Tabs } from '../../../ui/list/Tabs';
import { ChoiceGrid } from './ChoiceGrid';
import styles from './SelectEmoji.module.css';
import { SelectInterestWords } from './SelectInterestWords';
import { useUsedPhrases } from './useUsedPhrases';

interface Props {
  readonly conversation: Conversation;
  /** Inserts an emoji into the text. */
  readonly insertText: (emoji: string) => void;
}

/** Offers emoji for the text, and stickers and phrases that are sent at once. */
export const SelectEmoji = ({ conversation, insertText }: Props) => {
  const [selected, setSelected] = useState('emoji');
  const [usedEmoji, addUsedEmoji] = useUsedPhrases('emoji');
  const sendSticker = (name: string) => sendMessage(conversation, name, 'gif');

  const choose = (emoji: string) => {
    addUsedEmoji(emoji);
    insertText(emoji);
  };

  const listEmoji = (emoji: readonly string[], onChoose: (chosen: string) => void) => (
    <ChoiceGrid choices={emoji} columns={8} onChoose={onChoose}>
      {(character) => character}
    </ChoiceGrid>
  );
  const listPictures = (names: readonly string[]) => (
    <ChoiceGrid choices={names} columns={4} onChoose={sendSticker}>
      {(name) => <Sticker isStill name={name} />}
    </ChoiceGrid>
  );

  const tabs = [
    {
      value: 'used',
      label: '最近使用的表情',
      icon: iconClock,
      content: listEmoji(usedEmoji, insertText),
    },
    {
      value: 'emoji',
      label: '全部表情',
      icon: iconSmile,
      content: listEmoji(emojiCodePoints, choose),
    },
    {
      value: 'mushroom',
      label: '蘑菇贴图',
      icon: iconMushroom,
      content: listPictures(listStickers('mushroom')),
    },
    {
      value: 'funny',
      label: '趣味贴图',
      icon: iconSticker,
      content: listPictures(listStickers('funny')),
    },
    {
      value: 'words',
      label: '趣语',
      content: <SelectInterestWords conversation={conversation} />,
    },
  ];

  return (
    <div className={styles.panel}>
      <Tabs look="foot" onSelect={setSelected} selected={selected} tabs={tabs} />
    </div>
  );
};
