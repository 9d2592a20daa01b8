import { useState } from 'react';
import { Icon } from '../Icon';
import { iconDown, iconUp } from '../icons/common';
import { DropDownMenu, type MenuEntry } from './DropDownMenu';
import styles from './TitleMenu.module.css';

interface Props<T> {
  readonly entries: readonly T[];
  readonly current: T;
  /** Also called when the selected option is chosen again. */
  readonly onChoose: (entry: T) => void;
}

/** A button in the title bar that shows the selected option and opens a menu of all. */
export const TitleMenu = <T extends MenuEntry>({ entries, current, onChoose }: Props<T>) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button type="button" aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
        <span className={styles.frame}>
          {current.text}
          <Icon path={isOpen ? iconUp : iconDown} size={48} />
        </span>
      </button>
      {isOpen && (
        <DropDownMenu
          entries={entries}
          current={current}
          onChoose={onChoose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
};
