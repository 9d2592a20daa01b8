import type { MouseEvent } from 'react';
import { Icon } from '../Icon';
import { iconClose, iconSearch } from '../icons/common';
import styles from './SearchBox.module.css';

interface Props {
  readonly hint?: string;
  /** Told the text, also when nothing is left; without blanks around it, unless it is told while it is typed. */
  readonly callSearch: (text: string) => void;
  /** Tells every change, for a list that is at hand; else only the keyboard's search key does. */
  readonly isLive?: boolean;
}

const hideKeyboard = () => {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
};

/** A button beside the text leaves the focus there until it has done its work. */
const keepFocus = (event: MouseEvent) => event.preventDefault();

/** A search for a name; "取消" only takes the keyboard away. */
export const SearchBox = ({ hint = '请输入用户名', callSearch, isLive = false }: Props) => {
  const tellChange = ({ currentTarget }: { readonly currentTarget: HTMLInputElement }) => {
    if (isLive) callSearch(currentTarget.value);
  };
  return (
    <form
      className={styles.box}
      onReset={() => callSearch('')}
      onSubmit={(event) => {
        event.preventDefault();
        const text = String(new FormData(event.currentTarget).get('text'));
        if (!isLive) callSearch(text.trim());
        hideKeyboard();
      }}
    >
      <Icon path={iconSearch} size={60} />
      <input
        aria-label={hint}
        autoCapitalize="none"
        autoComplete="off"
        enterKeyHint="search"
        name="text"
        onCompositionEnd={tellChange}
        // Letters that are still being composed into Chinese are no change yet.
        onInput={(event) => event.nativeEvent.isComposing || tellChange(event)}
        placeholder={hint}
        type="search"
      />
      <button aria-label="清空" className={styles.empty} onMouseDown={keepFocus} type="reset">
        <Icon path={iconClose} size={60} />
      </button>
      <button className={styles.leave} onClick={hideKeyboard} onMouseDown={keepFocus} type="button">
        取消
      </button>
    </form>
  );
};
