import { LoadingSpinKitWaveWidget } from './LoadingSpinKitWaveWidget';
import styles from './Placeholders.module.css';

/** Replaces a page or its content while it loads. */
export const LoadingPage = () => (
  <div className={styles.loadingPage}>
    <LoadingSpinKitWaveWidget />
  </div>
);
