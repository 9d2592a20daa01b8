import styles from './LoadingSpinKitWaveWidget.module.css';

interface Props {
  readonly text?: string;
  readonly isVisible?: boolean;
}

/** An animated loading sign with a caption. */
export const LoadingSpinKitWaveWidget = ({
  text = '数据加载中，请稍后...',
  isVisible = true,
}: Props) =>
  isVisible && (
    <div role="status" className={styles.view}>
      <span aria-hidden="true" className={styles.wave}>
        <i />
        <i />
        <i />
        <i />
        <i />
      </span>
      {text}
    </div>
  );
