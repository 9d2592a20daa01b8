import type { ComponentProps, ReactNode } from 'react';
import { ZuCheckbox } from '../../../ui/form/ZuCheckbox';
import { PartyRow } from '../../../ui/rows/PartyRow';
import styles from './TickRow.module.css';

interface Props extends Omit<ComponentProps<typeof PartyRow>, 'name' | 'onOpen'> {
  readonly label: string;
  /** Replaces the label's text in the row. */
  readonly name?: ReactNode;
  readonly isChosen: boolean;
  /** Without it, the choice can't be changed. */
  readonly onToggle: (() => void) | undefined;
}

/** A person or group with a checkbox. A tap anywhere on the row toggles it. */
export const TickRow = ({ label, name = label, isChosen, onToggle, end, ...party }: Props) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the checkbox is inside
  <label className={styles.row}>
    <PartyRow
      {...party}
      end={
        <span className={styles.end}>
          {end}
          <ZuCheckbox
            label={label}
            materialTapTargetSize="shrinkWrap"
            onChange={onToggle}
            value={isChosen}
          />
        </span>
      }
      name={name}
    />
  </label>
);
