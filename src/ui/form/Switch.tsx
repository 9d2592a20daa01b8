import styles from './Switch.module.css';

interface Props {
  /** The accessible name. Not needed in a row that has one. */
  readonly label?: string;
  readonly value: boolean;
  readonly onChange: (value: boolean) => void;
  readonly disabled?: boolean;
}

export const Switch = ({ label, value, onChange, disabled = false }: Props) => (
  <button
    type="button"
    role="switch"
    aria-checked={value}
    aria-label={label}
    className={styles.switch}
    disabled={disabled}
    onClick={() => onChange(!value)}
  />
);
