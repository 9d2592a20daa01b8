import { type ComponentProps, type ReactNode, useState } from 'react';
import { Kept } from '../page/Kept';

export interface TabContent<V extends string | number> {
  readonly value: V;
  /** The name of the tab. Undefined if something else than tabs selects the content. */
  readonly label?: string;
  readonly content: ReactNode;
  /** The content stays mounted while another tab is selected. Otherwise it restarts each time. */
  readonly isKept?: boolean;
}

interface Props<V extends string | number>
  extends Omit<ComponentProps<'div'>, 'children' | 'role'> {
  readonly tabs: readonly TabContent<V>[];
  readonly selected: V | undefined;
}

/** Renders the selected tab's content. Kept contents of tabs visited before stay mounted, but hidden. */
export const TabPanels = <V extends string | number>({ tabs, selected, ...rest }: Props<V>) => {
  const [visited, setVisited] = useState([selected]);
  if (!visited.includes(selected)) setVisited([...visited, selected]);
  return tabs
    .filter(({ value, isKept }) => value === selected || (isKept && visited.includes(value)))
    .map(({ value, label, content }) => (
      <Kept
        {...rest}
        aria-label={label}
        isSeen={value === selected}
        key={value}
        role={label && 'tabpanel'}
      >
        {content}
      </Kept>
    ));
};
