import { type ComponentProps, type ReactNode, useId } from 'react';
import { Icon, type IconPath } from '../Icon';
import styles from './TextField.module.css';

interface Props extends Omit<ComponentProps<'input'>, 'onChange' | 'value' | 'placeholder'> {
  /** Shown while the field is empty. Also the accessible name, unless `aria-label` is set. */
  readonly hint: string;
  readonly value: string;
  readonly onChange: (text: string) => void;
  /** The error message below the field. */
  readonly fault?: string | undefined;
  readonly icon?: IconPath;
  /** A visible label before the text. */
  readonly label?: string;
  /** A control at the right end, or a unit in a `span`. */
  readonly end?: ReactNode;
  /** Aligns the text to the right, beside its unit. */
  readonly isFigure?: boolean;
}

export const TextField = ({
  hint,
  value,
  onChange,
  fault,
  icon,
  label,
  end,
  isFigure = false,
  className = '',
  ...rest
}: Props) => {
  const id = useId();
  const faultId = `${id}-fault`;
  return (
    <div className={`${styles.control} ${className}`}>
      <div
        className={`${styles.field} ${icon ? styles.withIcon : ''}`}
        data-fault={Boolean(fault)}
        data-figure={isFigure && label !== undefined}
        data-disabled={rest.disabled}
      >
        {icon && <Icon path={icon} />}
        {label && <label htmlFor={id}>{label}</label>}
        <input
          id={id}
          aria-label={label ? undefined : hint}
          {...rest}
          aria-describedby={fault ? faultId : undefined}
          aria-invalid={Boolean(fault)}
          placeholder={hint}
          value={value}
          onChange={(event) => onChange(event.target.value)}
        />
        {end}
      </div>
      {fault && (
        <p id={faultId} role="alert" className={styles.fault}>
          {fault}
        </p>
      )}
    </div>
  );
};
