import styles from './VipIcon.module.css';

interface Props {
  readonly level?: number | undefined;
  /** A text before the level. Without it, the badge is small, for use beside a name. */
  readonly label?: string;
}

/** A member's VIP level. */
export const VipIcon = ({ level, label }: Props) => {
  if (level === undefined && !label) return null;
  const look = label ? styles.tag : styles.small;
  return (
    <span className={(level ?? 0) < 1 ? `${look} ${styles.none}` : look}>
      {label ?? 'V'}
      {level ?? 0}
    </span>
  );
};
