import styles from './TapGuard.module.css';

/**
 * Covers new content for a moment, so that a double tap doesn't press what its first tap has shown. For other content,
 * give it another key.
 */
export const TapGuard = () => (
  // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps taps from moving the focus.
  <div className={styles.guard} onMouseDown={(event) => event.preventDefault()} />
);
