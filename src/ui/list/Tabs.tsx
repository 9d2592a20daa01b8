import { useState } from 'react';
import { useTouchDrag, type Way } from '../movement/useTouchDrag';
import { TabBar, type TabTitle } from './TabBar';
import { type TabContent, TabPanels } from './TabPanels';
import styles from './Tabs.module.css';

interface Props<V extends string> {
  readonly tabs: readonly (TabTitle<V> & TabContent<V>)[];
  /** The selected tab, if the page controls it. */
  readonly selected?: V | undefined;
  readonly onSelect?: (value: V) => void;
  /** Whether a horizontal swipe also changes the tab. */
  readonly canSwipe?: boolean;
  readonly look?: 'second' | 'rail' | 'foot' | 'pair';
}

/** The direction of a swipe: 1 to the next tab, -1 to the previous one, 0 for any other movement. */
const readSwipe = ({ x, y }: Way, width: number) =>
  Math.abs(x) > width / 6 && Math.abs(x) > 2 * Math.abs(y) ? -Math.sign(x) : 0;

/** Tabs over their contents, beside them or below them. */
export const Tabs = <V extends string>({
  tabs,
  selected,
  onSelect,
  canSwipe = true,
  look,
}: Props<V>) => {
  const [lastChosen, setLastChosen] = useState(tabs[0]?.value);
  // The selected tab may have been removed.
  const kept = tabs.find(({ value }) => value === lastChosen) ?? tabs[0];
  const shown = selected ?? kept?.value;
  const place = tabs.findIndex(({ value }) => value === shown);

  const select = (value: V) => {
    setLastChosen(value);
    onSelect?.(value);
  };

  const swipeHandlers = useTouchDrag('x', {
    onEnd(way, { clientWidth }) {
      const direction = way && readSwipe(way, clientWidth);
      const next = direction && tabs[place + direction];
      if (next) select(next.value);
    },
  });

  return (
    <div className={styles.tabs} data-look={look}>
      <TabBar look={look} onSelect={select} selected={shown} tabs={tabs} />
      <TabPanels
        className={styles.panel}
        selected={shown}
        tabs={tabs}
        {...(canSwipe && swipeHandlers)}
      />
    </div>
  );
};
