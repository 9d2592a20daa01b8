import type { ComponentProps } from 'react';
import { type PlainPage, useOpenPage } from '../../navigation/useOpenPage';
import { LineActionBar } from './LineActionBar';

export interface MenuRow
  extends Pick<ComponentProps<typeof LineActionBar>, 'icon' | 'text' | 'value' | 'dot'> {
  readonly page: PlainPage;
  readonly isShown?: boolean;
  /** Called after the page has closed. */
  readonly onReturn?: () => void;
}

/** Rows that open pages. */
export const MenuRows = ({ rows }: { readonly rows: readonly MenuRow[] }) => {
  const openPage = useOpenPage();
  return rows
    .filter(({ isShown = true }) => isShown)
    .map((row) => (
      <LineActionBar key={row.text} {...row} onClicked={() => openPage(row.page, row.onReturn)} />
    ));
};
