import type { ComponentProps, ReactNode } from 'react';
import { ZuCheckbox } from '../../../ui/form/ZuCheckbox';
import { PartyRow } from '../../../ui/rows/PartyRow';
import styles from './TickRow.module.css';

interface Props extends Omit<ComponentProps<typeof PartyRow>, 'name' | 'onOpen'> {
  readonly label: string;
  /** Where more than the label stands there. */
  readonly name?: ReactNode;
  readonly isChosen: boolean;
  /** Without it the choice is settled. */
  readonly onToggle: (() => void) | undefined;
}

/** A person or a group that can be chosen; the whole row turns its tick. */
export const TickRow = ({ label, name = label, isChosen, onToggle, end, ...party }: Props) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the box lies inside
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
