import styles from './LTextButton.module.css';

interface Props {
  readonly label: string;
  readonly checked: boolean;
  /** Receives the next state of `checked`. */
  readonly onPressed: (checked: boolean) => void;
}

/** A small toggle button in a row of choices. */
export const LTextButton = ({ label, checked, onPressed }: Props) => (
  <button
    type="button"
    className={styles.button}
    aria-pressed={checked}
    onClick={() => onPressed(!checked)}
  >
    <span>{label}</span>
  </button>
);
