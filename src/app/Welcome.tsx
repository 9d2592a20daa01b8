import launchImage from '../ui/pictures/launchImage.svg';
import styles from './Welcome.module.css';

interface Props {
  /** From 0 to 1. */
  readonly fraction: number;
  readonly message: string;
}

/** Shows how far the start has come. */
export const Welcome = ({ fraction, message }: Props) => {
  const percent = Math.floor(fraction * 100);
  return (
    <div className={styles.screen}>
      <img className={styles.picture} src={launchImage} alt="" />
      <div className={styles.progress}>
        <p>{percent}%</p>
        <div
          aria-label={message}
          aria-valuenow={percent}
          className={styles.track}
          role="progressbar"
        >
          <span style={{ transform: `scaleX(${fraction})` }} />
        </div>
        <p>{message}</p>
      </div>
    </div>
  );
};
