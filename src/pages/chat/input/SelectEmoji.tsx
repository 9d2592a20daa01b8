import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { emojiCodePoints } from '../../../domain/chat/emojiCodePoints';
import { sendMessage } from '../../../services/chat/sendMessage';
import { Sticker } from '../../../ui/chat/Sticker';
import { listStickers } from '../../../ui/chat/stickers';
import { iconMushroom, iconSmile, iconSticker } from '../../../ui/icons/chat';
import { iconClock } from '../../../ui/icons/common';
import { Tabs } from '../../../ui/list/Tabs';
import styles from './SelectEmoji.module.css';
import { SelectInterestWords } from './SelectInterestWords';
import { useUsedPhrases } from './useUsedPhrases';

interface EmojiGridProps {
  readonly emoji: readonly string[];
  readonly onChoose: (emoji: string) => void;
}

const EmojiGrid = ({ emoji, onChoose }: EmojiGridProps) => (
  <div className={styles.emoji}>
    {emoji.map((character) => (
      <button key={character} onClick={() => onChoose(character)} type="button">
        {character}
      </button>
    ))}
  </div>
);

interface StickerGridProps {
  readonly names: readonly string[];
  readonly onChoose: (name: string) => void;
}

const StickerGrid = ({ names, onChoose }: StickerGridProps) => (
  <div className={styles.stickers}>
    {names.map((name) => (
      <button key={name} onClick={() => onChoose(name)} type="button">
        <Sticker isStill name={name} />
      </button>
    ))}
  </div>
);

interface Props {
  readonly conversation: Conversation;
  /** Puts an emoji into the text that is being written. */
  readonly insertText: (emoji: string) => void;
}

/** Emoji for the text; stickers and phrases, which go out at once. */
export const SelectEmoji = ({ conversation, insertText }: Props) => {
  const [selected, setSelected] = useState('emoji');
  const [usedEmoji, addUsedEmoji] = useUsedPhrases('emoji');
  const sendSticker = (name: string) => sendMessage(conversation, name, 'gif');

  const choose = (emoji: string) => {
    addUsedEmoji(emoji);
    insertText(emoji);
  };

  const tabs = [
    {
      value: 'used',
      label: '最近使用的表情',
      icon: iconClock,
      content: <EmojiGrid emoji={usedEmoji} onChoose={insertText} />,
    },
    {
      value: 'emoji',
      label: '全部表情',
      icon: iconSmile,
      content: <EmojiGrid emoji={emojiCodePoints} onChoose={choose} />,
    },
    {
      value: 'mushroom',
      label: '蘑菇贴图',
      icon: iconMushroom,
      content: <StickerGrid names={listStickers('mushroom')} onChoose={sendSticker} />,
    },
    {
      value: 'funny',
      label: '趣味贴图',
      icon: iconSticker,
      content: <StickerGrid names={listStickers('funny')} onChoose={sendSticker} />,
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
