import type { ComponentProps, ReactNode } from 'react';
import { Tabs } from './Tabs';

interface Props<V extends string>
  extends Pick<ComponentProps<typeof Tabs>, 'canSwipe' | 'look' | 'onSelect'> {
  /** The name of each tab by the value that it stands for, in order. */
  readonly labels: Readonly<Record<V, string>>;
  /** The one to begin with; the first one when absent. */
  readonly first?: V;
  /** A tab that is left lives on; else it loads anew each time. */
  readonly isKept?: boolean;
  readonly children: (value: V) => ReactNode;
}

/** Tabs that show the same kind of content for different values: records by state, by provider. */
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
