import { type TouchEvent, useState } from 'react';
import { TabBar, type TabTitle } from './TabBar';
import { type TabContent, TabPanels } from './TabPanels';
import styles from './Tabs.module.css';

interface Props<V extends string> {
  readonly tabs: readonly (TabTitle<V> & TabContent<V>)[];
  /** The selected tab, for a page that decides it; else the first one is shown at first and each tap changes it. */
  readonly selected?: V | undefined;
  readonly onSelect?: (value: V) => void;
  /** The tab to begin with, if it isn't the first one. */
  readonly first?: V;
  /** Whether a sideways swipe changes the tab too. */
  readonly canSwipe?: boolean;
  readonly look?: 'second' | 'rail' | 'foot' | 'pair';
}

interface Point {
  readonly x: number;
  readonly y: number;
}

const readPoint = ({ changedTouches }: TouchEvent): Point | undefined => {
  const touch = changedTouches[0];
  return touch && { x: touch.clientX, y: touch.clientY };
};

/** The direction of a swipe: 1 to the next tab, -1 to the previous one, 0 for any other movement. */
const readSwipe = (from: Point, to: Point, width: number) => {
  const x = from.x - to.x;
  const isSideways = Math.abs(x) > width / 6 && Math.abs(x) > 2 * Math.abs(from.y - to.y);
  return isSideways ? Math.sign(x) : 0;
};

/** Tabs over their contents, beside them or below them. */
export const Tabs = <V extends string>({
  tabs,
  selected,
  onSelect,
  first = tabs[0]?.value,
  canSwipe = true,
  look,
}: Props<V>) => {
  const [lastChosen, setLastChosen] = useState(first);
  const [swipeStart, setSwipeStart] = useState<Point>();
  // The tab that was chosen may be gone.
  const kept = tabs.find(({ value }) => value === lastChosen) ?? tabs[0];
  const shown = selected ?? kept?.value;
  const place = tabs.findIndex(({ value }) => value === shown);

  const select = (value: V) => {
    setLastChosen(value);
    onSelect?.(value);
  };

  const endSwipe = (event: TouchEvent<HTMLElement>) => {
    const end = readPoint(event);
    setSwipeStart(undefined);
    if (!swipeStart || !end) return;
    const way = readSwipe(swipeStart, end, event.currentTarget.clientWidth);
    const next = way && tabs[place + way];
    if (next) select(next.value);
  };

  // Tabs within a tab keep their swipes to themselves.
  const swipeHandlers = canSwipe && {
    onTouchStart(event: TouchEvent) {
      event.stopPropagation();
      setSwipeStart(event.touches.length === 1 ? readPoint(event) : undefined);
    },
    onTouchEnd: endSwipe,
    onTouchCancel: () => setSwipeStart(undefined),
  };

  return (
    <div className={styles.tabs} data-look={look}>
      <TabBar look={look} onSelect={select} selected={shown} tabs={tabs} />
      <TabPanels className={styles.panel} selected={shown} tabs={tabs} {...swipeHandlers} />
    </div>
  );
};
