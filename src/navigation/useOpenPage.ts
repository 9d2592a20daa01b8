import { useIsOpen } from './PageContext';
import type { PageArgs, PageName } from './Pages';
import { RouteHelper } from './RouteHelper';

/** Pages that need nothing to be opened. */
export type PlainPage = { [N in PageName]: object extends PageArgs<N> ? N : never }[PageName];

/**
 * For who shows something that the opened page can change: `onReturn` brings it up to date. When the opener has gone too,
 * as at the end of a login, there is nothing to show and maybe nobody to ask for.
 */
export const useOpenPage = () => {
  const isOpen = useIsOpen();
  return async (page: PlainPage, onReturn?: () => void) => {
    await RouteHelper.pushWidget(page);
    if (isOpen()) onReturn?.();
  };
};
