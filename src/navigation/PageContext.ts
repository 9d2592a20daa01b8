import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import type { PageName, PageResult } from './Pages';
import { pageStack } from './pageStack';

/** The key of the page in which a component stands, 0 outside of all pages. */
export const PageContext = createContext(0);

/** The page's own handle: `close` closes this page and no other, once, also when something lies over it. */
export const usePage = <N extends PageName>() => {
  const key = useContext(PageContext);
  return {
    /** False from its closing on; what stands outside of all pages never closes. */
    isOpen: () => key === 0 || pageStack.getPages().some((page) => page.key === key),
    close: (...[result]: PageResult<N> extends undefined ? [] : [result: PageResult<N>]) =>
      pageStack.close(key, result),
  };
};

/** Decides, while the page is on screen, what one step back does instead of closing it. */
export const useBack = (onBack: () => void) => {
  const key = useContext(PageContext);
  const react = useEffectEvent(onBack);
  useEffect(() => pageStack.onBack(key, () => react()), [key]);
};
