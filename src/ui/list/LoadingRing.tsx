import styles from './LoadingRing.module.css';

interface Props {
  /** The visible part of the ring, up to 1. Without it the ring spins. */
  readonly progress?: number | undefined;
}

export const LoadingRing = ({ progress }: Props) => (
  <svg
    aria-hidden="true"
    className={progress === undefined ? `${styles.ring} ${styles.turning}` : styles.ring}
    viewBox="0 0 24 24"
  >
    <circle cx="12" cy="12" pathLength="1" r="9" strokeDasharray={`${progress ?? 0.75} 1`} />
  </svg>
);
