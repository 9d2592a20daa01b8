import { Icon, type IconPath } from '../Icon';
import { DropDown } from './DropDown';
import styles from './DropDownMenu.module.css';

export interface MenuEntry {
  readonly text: string;
  readonly icon?: IconPath;
}

interface Props<T> {
  readonly entries: readonly T[];
  /** The selected option, if the menu has one. */
  readonly current?: T | undefined;
  /** Called after the menu has closed, also for the selected option. */
  readonly onChoose: (entry: T) => void;
  readonly onClose: () => void;
}

/** A menu below the right end of the title bar. */
export const DropDownMenu = <T extends MenuEntry>({
  entries,
  current,
  onChoose,
  onClose,
}: Props<T>) => (
  <DropDown onClose={onClose}>
    <ul className={styles.entries}>
      {entries.map((entry) => (
        <li key={entry.text}>
          <button
            type="button"
            aria-current={entry.text === current?.text}
            onClick={() => {
              onClose();
              onChoose(entry);
            }}
          >
            {entry.icon && <Icon path={entry.icon} look="tinted" />}
            {entry.text}
          </button>
        </li>
      ))}
    </ul>
  </DropDown>
);
