import styles from './MoneyButtonGroup.module.css';

interface MoneyButtonItem {
  readonly label: string;
  readonly value: number;
}

interface Props {
  /** The accessible name of the group. */
  readonly name: string;
  /** `units` share one box, `amounts` stand in rows of three, `numbers` in rows of up to five. */
  readonly look: 'units' | 'amounts' | 'numbers';
  readonly items: readonly MoneyButtonItem[];
  readonly selected: number | undefined;
  readonly onPressed: (value: number) => void;
}

export const MoneyButtonGroup = ({ name, look, items, selected, onPressed }: Props) => (
  <fieldset aria-label={name} className={`${styles.group} ${styles[look]}`}>
    {items.map(({ label, value }) => (
      <button
        key={value}
        type="button"
        aria-pressed={value === selected}
        onClick={() => onPressed(value)}
      >
        {label}
      </button>
    ))}
  </fieldset>
);
