import type { PageArgs, PageName } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import type { IconPath } from '../Icon';
import { LineActionBar } from './LineActionBar';

/** Pages that need nothing to be opened. */
type PlainPage = { [N in PageName]: object extends PageArgs<N> ? N : never }[PageName];

export interface MenuRow {
  readonly icon: IconPath;
  readonly text: string;
  readonly page: PlainPage;
  readonly dot?: string | undefined;
  readonly isShown?: boolean;
  /** Called when the page has closed. */
  readonly onReturn?: () => void;
}

export const openMenuPage = async ({ page, onReturn }: Pick<MenuRow, 'page' | 'onReturn'>) => {
  await RouteHelper.pushWidget(page);
  onReturn?.();
};

/** Rows that each lead to a page. */
export const MenuRows = ({ rows }: { readonly rows: readonly MenuRow[] }) =>
  rows
    .filter(({ isShown = true }) => isShown)
    .map((row) => (
      <LineActionBar
        key={row.text}
        icon={row.icon}
        text={row.text}
        dot={row.dot}
        onClicked={() => openMenuPage(row)}
      />
    ));
