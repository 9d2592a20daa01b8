import { Modal } from '../dialog/Modal';
import { Icon } from '../Icon';
import { iconHelp } from '../icons/account';
import styles from './Lines.module.css';

interface Props {
  readonly label: string;
  /** A sum in 元, as text: "386.00". */
  readonly value: string;
  /** Explains the label when the question mark beside it is tapped. */
  readonly tip?: string;
  /** The one figure that the page is about. */
  readonly isLead?: boolean;
}

/** One total of a report. */
export const TableLine = ({ label, value, tip, isLead = false }: Props) => (
  <div className={styles.total}>
    <span>{label}</span>
    {tip && (
      <button
        aria-label={`${label}说明`}
        className={styles.tip}
        onClick={() => Modal.alert(tip)}
        type="button"
      >
        <Icon path={iconHelp} size={60} />
      </button>
    )}
    <span className={styles.sum}>
      <b className={isLead ? styles.leadSum : undefined} data-zero={Number(value) === 0}>
        {value}
      </b>
      元
    </span>
  </div>
);
