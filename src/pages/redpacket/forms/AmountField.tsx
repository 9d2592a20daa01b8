import type { ComponentProps } from 'react';
import { NumberField } from '../../../ui/keyboard/NumberField';

/** A field for an amount of money. Its value is always empty or a valid number. */
export const AmountField = (
  field: Pick<ComponentProps<typeof NumberField>, 'label' | 'hint' | 'value' | 'onChange'>,
) => <NumberField {...field} end={<span>元</span>} hasDecimals refusal="请输入正确的金额" />;
