import { errorMessage } from '../../server/OapError';
import { Icon } from '../Icon';
import { iconRefresh } from '../icons/common';
import styles from './Placeholders.module.css';

interface Props {
  readonly error: unknown;
  readonly onRetry: () => void;
  /** In one line, between rows that are there. */
  readonly isLine?: boolean;
}

/** Stands in place of a part of a page that couldn't be loaded; pressed anywhere, it tries again. */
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
