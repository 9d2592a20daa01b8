import styles from './ZuCheckbox.module.css';

interface Props {
  readonly label: string;
  /** `undefined` is the third state, neither on nor off. */
  readonly value: boolean | undefined;
  /** Called with the next value. Without it the box is disabled. */
  readonly onChange?: ((value: boolean | undefined) => void) | undefined;
  readonly tristate?: boolean;
  readonly materialTapTargetSize: 'padded' | 'shrinkWrap';
}

/** A controlled check box: it changes only through `value`. */
export const ZuCheckbox = ({
  label,
  value,
  onChange,
  tristate = false,
  materialTapTargetSize,
}: Props) => (
  <span className={`${styles.target} ${styles[materialTapTargetSize]}`}>
    <input
      ref={(box) => {
        if (box) box.indeterminate = value === undefined;
      }}
      type="checkbox"
      aria-label={label}
      checked={value === true}
      disabled={!onChange}
      onChange={() => onChange?.(value && tristate ? undefined : value === false)}
    />
    <svg aria-hidden="true" viewBox="0 0 18 18">
      <path d={value === undefined ? 'M3.6 9h10.8' : 'M3.6 8.7l3.9 3.9 7.2-7.2'} />
    </svg>
  </span>
);
