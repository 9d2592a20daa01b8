import type { ComponentProps } from 'react';
import type { PageArgs, PageName } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { LineActionBar } from './LineActionBar';

/** Pages that need nothing to be opened. */
type PlainPage = { [N in PageName]: object extends PageArgs<N> ? N : never }[PageName];

export interface MenuRow
  extends Pick<ComponentProps<typeof LineActionBar>, 'icon' | 'text' | 'value' | 'dot'> {
  readonly page: PlainPage;
  readonly isShown?: boolean;
  /** Called when the page has closed. */
  readonly onReturn?: () => void;
}

const openMenuPage = async ({ page, onReturn }: Pick<MenuRow, 'page' | 'onReturn'>) => {
  await RouteHelper.pushWidget(page);
  onReturn?.();
};

/** Rows that each lead to a page. */
export const MenuRows = ({ rows }: { readonly rows: readonly MenuRow[] }) =>
  rows
    .filter(({ isShown = true }) => isShown)
    .map((row) => <LineActionBar key={row.text} {...row} onClicked={() => openMenuPage(row)} />);
