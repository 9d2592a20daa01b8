import type { ComponentProps } from 'react';
import { NumberField } from '../../../ui/keyboard/NumberField';

/** A field for the number of shares in a red packet. */
export const QuantityField = (
  field: Pick<ComponentProps<typeof NumberField>, 'hint' | 'value' | 'onChange' | 'refusal'>,
) => <NumberField {...field} end={<span>个</span>} label="红包个数" />;
