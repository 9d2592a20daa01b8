import { ChatImData } from '../../../domain/chat/ChatImData';
import type { Conversation } from '../../../domain/chat/Conversation';
import { sendMessage } from '../../../services/chat/sendMessage';
import { Tabs } from '../../../ui/list/Tabs';
import styles from './SelectEmoji.module.css';
import { useUsedPhrases } from './useUsedPhrases';

const groupCodes = ['zj', 'jh', 'hb', 'qy', 'bt', 'gx', 'qh', 'lz', 'xr', 'qz', 'qg'] as const;

/** Phrases in groups, the used ones first. A tap sends a phrase and leaves the typed text alone. */
export const SelectInterestWords = ({ conversation }: { readonly conversation: Conversation }) => {
  const [usedWords, addUsedWords] = useUsedPhrases('interestWords');

  const choose = (words: string) => {
    addUsedWords(words);
    sendMessage(conversation, words, 'text');
  };

  const show = (phrases: readonly string[]) => (
    <div className={styles.words}>
      {phrases.map((words) => (
        <button key={words} onClick={() => choose(words)} type="button">
          {words}
        </button>
      ))}
    </div>
  );

  const tabs = groupCodes.map((code) => {
    const { groupTitle, words } = ChatImData.INTEREST_WORDS_MAP[code];
    return { value: code as string, label: groupTitle, content: show(words) };
  });
  return (
    <Tabs
      canSwipe={false}
      look="rail"
      tabs={[{ value: 'lastUse', label: '最近', content: show(usedWords) }, ...tabs]}
    />
  );
};
