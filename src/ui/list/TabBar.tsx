import { useEffect, useRef } from 'react';
import styles from './TabBar.module.css';

interface Props {
  readonly labels: readonly string[];
  readonly selected: number;
  /** `second` for a row of tabs below another. */
  readonly look?: 'first' | 'second' | undefined;
  /** Also told when the selected tab is tapped again. */
  readonly onSelect: (index: number) => void;
}

/** A row of tabs, of equal width where they fit and scrolling sideways where they don't. */
export const TabBar = ({ labels, selected, look = 'first', onSelect }: Props) => {
  const bar = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const tab = bar.current?.children[selected];
    if (!bar.current || !(tab instanceof HTMLElement)) return;
    bar.current.scrollLeft = tab.offsetLeft - (bar.current.clientWidth - tab.offsetWidth) / 2;
  }, [selected]);

  return (
    <div className={styles.bar} data-look={look} ref={bar} role="tablist">
      {labels.map((label, index) => (
        <button
          aria-selected={index === selected}
          className={styles.tab}
          key={label}
          onClick={() => onSelect(index)}
          role="tab"
          type="button"
        >
          <span>{label}</span>
        </button>
      ))}
    </div>
  );
};
