import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import styles from './AvatarGrid.module.css';

interface Props {
  readonly folder: string;
  readonly count: number;
  readonly chosen: string | undefined;
  readonly onChoose: (name: string) => void;
}

/** Shows a folder of built-in pictures and marks the chosen one. */
export const AvatarGrid = ({ folder, count, chosen, onChoose }: Props) => (
  <div className={styles.grid}>
    {Array.from({ length: count }, (_, index) => `${folder}/${index + 1}.png`).map(
      (name, index) => (
        <button
          aria-label={`头像${index + 1}`}
          aria-pressed={name === chosen}
          key={name}
          onClick={() => onChoose(name)}
          type="button"
        >
          <ChatAvatar name={name} size={235} />
          {name === chosen && <span className={styles.mark}>当前头像</span>}
        </button>
      ),
    )}
  </div>
);
