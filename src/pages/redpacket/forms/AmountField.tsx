import type { ComponentProps } from 'react';
import { NumberField } from '../../../ui/keyboard/NumberField';

/** An amount of money; what it holds is empty or can be read. */
export const AmountField = (
  field: Pick<ComponentProps<typeof NumberField>, 'label' | 'hint' | 'value' | 'onChange'>,
) => <NumberField {...field} end={<span>元</span>} hasDecimals refusal="请输入正确的金额" />;
