import { Icon } from '../Icon';
import { iconSearch } from '../icons/common';
import styles from './SearchBox.module.css';

interface Props {
  /** Told the text without blanks around it, also when nothing is left. */
  readonly callSearch: (text: string) => void;
}

/** A search for a member's name; "取消" only takes the keyboard away. */
export const SearchBox = ({ callSearch }: Props) => (
  <form
    className={styles.box}
    onSubmit={(event) => {
      event.preventDefault();
      callSearch(String(new FormData(event.currentTarget).get('text')).trim());
    }}
  >
    <Icon path={iconSearch} size={60} />
    <input
      aria-label="用户名"
      autoCapitalize="none"
      autoComplete="off"
      enterKeyHint="search"
      name="text"
      placeholder="请输入用户名"
      type="search"
    />
    <button
      onClick={() => {
        if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
      }}
      type="button"
    >
      取消
    </button>
  </form>
);
