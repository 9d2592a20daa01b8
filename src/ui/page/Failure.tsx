import { errorMessage } from '../../server/OapError';
import { Icon } from '../Icon';
import { iconRefresh } from '../icons/common';
import styles from './Placeholders.module.css';

interface Props {
  readonly error: unknown;
  readonly onRetry: () => void;
  /** Shows one line between other rows. */
  readonly isLine?: boolean;
}

/** Replaces a part of a page that failed to load. A tap retries. */
export const Failure = ({ error, onRetry, isLine = false }: Props) => (
  <button
    type="button"
    className={isLine ? `${styles.failure} ${styles.line}` : styles.failure}
    onClick={onRetry}
  >
    <Icon path={iconRefresh} size={isLine ? 60 : 84} />
    {errorMessage(error)}
  </button>
);
