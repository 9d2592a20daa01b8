import { type ReactNode, useState } from 'react';
import { useTouchDrag } from '../movement/useTouchDrag';
import { LoadingRing } from './LoadingRing';
import styles from './PullToRefresh.module.css';

interface Props {
  /** A new number resets the area, which returns it to the top. */
  readonly round?: number;
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
  readonly children: ReactNode;
}

/** The share of the area's height that has to be pulled. */
const PULL_SHARE = 1 / 6;

/** A scrolling area that requests a refresh when it is pulled down at its top. */
export const PullToRefresh = ({ round = 0, isRefreshing, onRefresh, children }: Props) => {
  /** How far the finger has come, as a share of the distance that triggers a refresh. */
  const [pulled, setPulled] = useState<number>();
  const isArmed = pulled !== undefined && pulled >= 1;
  const handlers = useTouchDrag('y', {
    canStart: (area) => !isRefreshing && area.scrollTop <= 0,
    onMove({ y }, area) {
      // Once pulled far enough, the area refreshes when the finger lifts, unless it scrolls the content first.
      const share = Math.max(y / (area.clientHeight * PULL_SHARE), isArmed ? 1 : 0);
      setPulled(area.scrollTop > 0 ? undefined : share);
    },
    onEnd(way) {
      setPulled(undefined);
      if (way && isArmed) onRefresh();
    },
  });

  const shown = isRefreshing ? 1 : Math.min(Math.max(pulled ?? 0, 0), 1.5);
  return (
    <div className={styles.frame}>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: otherwise Safari can't scroll a list without buttons by keyboard. */}
      <div className={styles.area} key={round} tabIndex={0} {...handlers}>
        {children}
      </div>
      <div
        className={pulled !== undefined ? styles.knob : `${styles.knob} ${styles.free}`}
        style={{ transform: `translate(-50%, ${shown * 100}%)`, opacity: Math.min(shown, 1) }}
      >
        <LoadingRing progress={isRefreshing ? undefined : Math.min(shown, 1) * 0.75} />
      </div>
    </div>
  );
};
