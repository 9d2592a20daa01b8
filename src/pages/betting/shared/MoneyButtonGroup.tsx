import styles from './MoneyButtonGroup.module.css';

interface MoneyButtonItem {
  readonly label: string;
  readonly value: number;
}

interface Props {
  /** What is chosen here. */
  readonly name: string;
  /** `units` stand together in one box, `amounts` in rows of three, `numbers` in rows of up to five. */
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
