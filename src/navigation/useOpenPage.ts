import { useIsOpen } from './PageContext';
import type { PageArgs, PageName } from './Pages';
import { RouteHelper } from './RouteHelper';

/** Pages without required arguments. */
export type PlainPage = { [N in PageName]: object extends PageArgs<N> ? N : never }[PageName];

/**
 * Returns a function that opens a page and calls `onReturn` after it has closed, for example to reload what that page may
 * have changed. It isn't called if the opener has closed too.
 */
export const useOpenPage = () => {
  const isOpen = useIsOpen();
  return async (page: PlainPage, onReturn?: () => void) => {
    await RouteHelper.pushWidget(page);
    if (isOpen()) onReturn?.();
  };
};
