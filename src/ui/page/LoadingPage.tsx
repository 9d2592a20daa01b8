import { LoadingSpinKitWaveWidget } from './LoadingSpinKitWaveWidget';
import styles from './Placeholders.module.css';

/** Stands in place of a page or its content until that has come. */
export const LoadingPage = () => (
  <div className={styles.loadingPage}>
    <LoadingSpinKitWaveWidget />
  </div>
);
