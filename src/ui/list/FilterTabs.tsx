import type { ComponentProps, ReactNode } from 'react';
import { Tabs } from './Tabs';

interface Props<V extends string>
  extends Pick<ComponentProps<typeof Tabs>, 'canSwipe' | 'look' | 'onSelect'> {
  /** The names of the tabs by their values, in order. */
  readonly labels: Readonly<Record<V, string>>;
  /** Tabs stay mounted. Otherwise they reload each time. */
  readonly isKept?: boolean;
  readonly children: (value: V) => ReactNode;
}

/** Tabs with the same kind of content for different values, such as records by state. */
export const FilterTabs = <V extends string>({
  labels,
  isKept = false,
  children,
  ...rest
}: Props<V>) => (
  <Tabs
    {...rest}
    tabs={(Object.keys(labels) as V[]).map((value) => ({
      value,
      label: labels[value],
      content: children(value),
      isKept,
    }))}
  />
);
