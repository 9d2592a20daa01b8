import { useEffect, useRef } from 'react';
import { Badge } from '../Badge';
import { Icon, type IconPath } from '../Icon';
import { DrawnIcon } from './DrawnIcon';
import styles from './TabBar.module.css';

export interface TabTitle<V extends string> {
  /** Identifies the tab. */
  readonly value: V;
  readonly label: string;
  readonly icon?: IconPath;
  /** A number at the icon, such as unread messages. */
  readonly badge?: number;
}

interface Props<V extends string> {
  readonly tabs: readonly TabTitle<V>[];
  readonly selected: V | undefined;
  /**
   * `second`: a row below another row of tabs. `rail`: a column beside the content. `foot`: icons below the content.
   * `pair`: two tabs that look like a switch. `switch`: the same in a title bar.
   */
  readonly look?: 'first' | 'second' | 'rail' | 'foot' | 'pair' | 'switch' | undefined;
  /** Also called when the selected tab is tapped again. */
  readonly onSelect: (value: V) => void;
}

/** Tabs of equal width that scroll horizontally if they don't fit. `Tabs` adds their contents. */
export const TabBar = <V extends string>({
  tabs,
  selected,
  look = 'first',
  onSelect,
}: Props<V>) => {
  const bar = useRef<HTMLDivElement>(null);
  const place = tabs.findIndex(({ value }) => value === selected);

  // Doesn't scroll a new bar: measuring it would delay the first paint.
  const lastPlace = useRef(0);
  useEffect(() => {
    const tab = bar.current?.children[place];
    if (!bar.current || !(tab instanceof HTMLElement) || place === lastPlace.current) return;
    lastPlace.current = place;
    bar.current.scrollLeft = tab.offsetLeft - (bar.current.clientWidth - tab.offsetWidth) / 2;
  }, [place]);

  return (
    <div
      aria-orientation={look === 'rail' ? 'vertical' : undefined}
      className={styles.bar}
      data-look={look}
      ref={bar}
      role="tablist"
    >
      {tabs.map(({ value, label, icon, badge }) => (
        <button
          aria-selected={value === selected}
          className={icon ? styles.iconTab : styles.tab}
          key={value}
          onClick={() => onSelect(value)}
          role="tab"
          type="button"
        >
          {icon && (
            <Badge count={badge}>
              {value === selected ? (
                <DrawnIcon path={icon} size={96} />
              ) : (
                <Icon path={icon} size={96} />
              )}
            </Badge>
          )}
          <span>{label}</span>
        </button>
      ))}
    </div>
  );
};
