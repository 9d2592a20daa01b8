import styles from './TapGuard.module.css';

/**
 * Covers new content for a moment, so that the second tap of a double tap doesn't press it. Change the `key` with the
 * content.
 */
export const TapGuard = () => (
  // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps taps from moving the focus.
  <div className={styles.guard} onMouseDown={(event) => event.preventDefault()} />
);
