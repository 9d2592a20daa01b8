import styles from './LTextButton.module.css';

interface Props {
  readonly label: string;
  readonly checked: boolean;
  /** Hears the next state; its owner gives it back as `checked`. */
  readonly onPressed: (checked: boolean) => void;
}

/** A small choice beside others of its kind. */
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
