import { Modal } from '../dialog/Modal';
import { Icon } from '../Icon';
import { iconHelp } from '../icons/account';
import styles from './Lines.module.css';

interface Props {
  readonly label: string;
  /** An amount in 元 as text: "386.00". */
  readonly value: string;
  /** An explanation of the label, behind a question mark. */
  readonly tip?: string;
  /** Emphasises the main figure of the page. */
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
