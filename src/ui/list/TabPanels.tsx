import { type ComponentProps, type ReactNode, useState } from 'react';
import { Kept } from '../page/Kept';

export interface TabContent<V extends string | number> {
  readonly value: V;
  /** The name of the tab; left out where buttons of another kind lead to the content. */
  readonly label?: string;
  readonly content: ReactNode;
  /** It lives on while another one is shown, else it starts anew each time. */
  readonly isKept?: boolean;
}

interface Props<V extends string | number>
  extends Omit<ComponentProps<'div'>, 'children' | 'role'> {
  readonly tabs: readonly TabContent<V>[];
  readonly selected: V | undefined;
}

/** The content of the selected tab, and out of sight those that were shown before and live on. */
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
