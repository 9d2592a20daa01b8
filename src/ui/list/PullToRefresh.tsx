import { type ReactNode, type TouchEvent, useState } from 'react';
import { LoadingRing } from './LoadingRing';
import styles from './PullToRefresh.module.css';

interface Pull {
  readonly startY: number;
  /** How far the finger has come, as a share of the way that asks for a refresh. */
  readonly share: number;
}

interface Props {
  /** Another number starts the area anew, at its top. */
  readonly round?: number;
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
  readonly children: ReactNode;
}

/** The part of the view's height that has to be pulled. */
const pullWay = 1 / 6;

/** A scrolling area; pulled down past its top and let go, it asks for a refresh. */
export const PullToRefresh = ({ round = 0, isRefreshing, onRefresh, children }: Props) => {
  const [pull, setPull] = useState<Pull>();
  const isArmed = pull !== undefined && pull.share >= 1;

  const start = ({ currentTarget: area, touches }: TouchEvent<HTMLElement>) => {
    const touch = touches[0];
    const canStart = !isRefreshing && touches.length === 1 && area.scrollTop <= 0;
    setPull(touch && canStart ? { startY: touch.clientY, share: 0 } : undefined);
  };

  const move = ({ currentTarget: area, touches }: TouchEvent<HTMLElement>) => {
    const touch = touches[0];
    if (!pull || !touch) return;
    if (area.scrollTop > 0) {
      setPull(undefined);
      return;
    }
    const share = (touch.clientY - pull.startY) / (area.clientHeight * pullWay);
    // Once far enough, the pull holds until the finger lifts or scrolls into the content.
    setPull({ ...pull, share: Math.max(share, isArmed ? 1 : 0) });
  };

  const end = () => {
    setPull(undefined);
    if (isArmed) onRefresh();
  };

  const shown = isRefreshing ? 1 : Math.min(Math.max(pull?.share ?? 0, 0), 1.5);
  return (
    <div className={styles.frame}>
      <div
        className={styles.area}
        key={round}
        onTouchCancel={() => setPull(undefined)}
        onTouchEnd={end}
        onTouchMove={move}
        onTouchStart={start}
      >
        {children}
      </div>
      <div
        className={pull ? styles.knob : `${styles.knob} ${styles.free}`}
        style={{ transform: `translate(-50%, ${shown * 100}%)`, opacity: Math.min(shown, 1) }}
      >
        <LoadingRing progress={isRefreshing ? undefined : Math.min(shown, 1) * 0.75} />
      </div>
    </div>
  );
};
