import { Activity, type ComponentProps, type ReactNode, type TouchEvent, useState } from 'react';
import { TabBar } from './TabBar';
import styles from './Tabs.module.css';

export interface Tab {
  readonly label: string;
  readonly content: ReactNode;
}

interface Props {
  readonly tabs: readonly Tab[];
  /** The tab that is shown at first. */
  readonly initial?: number;
  /** What a tab keeps while another is shown: nothing, so that it starts anew, or all its state. */
  readonly keeps?: 'nothing' | 'state';
  /** Whether a sideways swipe changes the tab too. */
  readonly canSwipe?: boolean;
  readonly look?: ComponentProps<typeof TabBar>['look'];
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

/** Tabs over their contents. A tab's content is made when the tab is first shown. */
export const Tabs = ({ tabs, initial = 0, keeps = 'nothing', canSwipe = true, look }: Props) => {
  const [selected, setSelected] = useState(initial);
  const [visited, setVisited] = useState<readonly number[]>([initial]);
  const [swipeStart, setSwipeStart] = useState<Point>();

  const select = (index: number) => {
    setSelected(index);
    if (!visited.includes(index)) setVisited([...visited, index]);
  };

  const endSwipe = (event: TouchEvent<HTMLElement>) => {
    const end = readPoint(event);
    setSwipeStart(undefined);
    if (!swipeStart || !end) return;
    const next = selected + readSwipe(swipeStart, end, event.currentTarget.clientWidth);
    if (next !== selected && next in tabs) select(next);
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
    <div className={styles.tabs}>
      <TabBar
        labels={tabs.map(({ label }) => label)}
        look={look}
        onSelect={select}
        selected={selected}
      />
      {tabs.map(({ label, content }, index) => {
        const isShown = index === selected;
        if (!isShown && (keeps === 'nothing' || !visited.includes(index))) return null;
        return (
          <Activity key={label} mode={isShown ? 'visible' : 'hidden'}>
            <div aria-label={label} className={styles.panel} role="tabpanel" {...swipeHandlers}>
              {content}
            </div>
          </Activity>
        );
      })}
    </div>
  );
};
