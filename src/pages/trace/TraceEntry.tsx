import { useState } from 'react';
import { TextField } from '../../ui/form/TextField';
import { keepDigits } from '../../ui/keyboard/EditingValue';
import { NumberField } from '../../ui/keyboard/NumberField';
import styles from './TraceEntry.module.css';

interface Props {
  readonly name: string;
  readonly unit: string;
  readonly value: number;
  readonly onChange?: (text: string) => void;
  /** Uses the in-app keyboard. */
  readonly isStake?: boolean;
  readonly isDisabled?: boolean;
}

/**
 * A field for a whole number of the plan. A tap empties it, and the present number becomes the placeholder until the user
 * types a new one.
 */
export const TraceEntry = ({ name, unit, value, onChange, isStake, isDisabled = false }: Props) => {
  const [isEmpty, setIsEmpty] = useState(false);
  const field = {
    'aria-label': name,
    hint: String(value),
    value: isEmpty ? '' : String(value),
    disabled: isDisabled,
    end: <span>{unit}</span>,
    onChange(text: string) {
      // System keyboards have more than digits.
      const digits = keepDigits(text);
      setIsEmpty(Number(digits) === 0);
      onChange?.(digits);
    },
  };
  return (
    <fieldset
      className={styles.entry}
      onMouseDown={({ target }) => target instanceof HTMLInputElement && setIsEmpty(true)}
      onBlur={() => setIsEmpty(false)}
    >
      {isStake ? (
        <NumberField {...field} caption="请输入购买金额" />
      ) : (
        <TextField
          {...field}
          inputMode="numeric"
          enterKeyHint="done"
          maxLength={7}
          autoComplete="off"
        />
      )}
    </fieldset>
  );
};
