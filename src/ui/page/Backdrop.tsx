import styles from './Backdrop.module.css';

interface Props {
  readonly className?: string | undefined;
  readonly onPress: () => void;
}

/** An invisible button that closes an open overlay. It fills the container; keyboards have Escape instead. */
export const Backdrop = ({ className = '', onPress }: Props) => (
  <button
    type="button"
    tabIndex={-1}
    aria-label="关闭"
    className={`${styles.backdrop} ${className}`}
    onClick={onPress}
  />
);
