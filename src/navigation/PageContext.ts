import { createContext, useContext, useEffect, useEffectEvent, useRef } from 'react';
import type { PageName, PageResult } from './Pages';
import { pageStack } from './pageStack';

/** The key of the page in which a component stands, 0 outside of all pages. */
export const PageContext = createContext(0);

/** The page's own handle: `close` closes this page and no other, once, also when something lies over it. */
export const usePage = <N extends PageName>() => {
  const key = useContext(PageContext);
  return {
    close: (...[result]: PageResult<N> extends undefined ? [] : [result: PageResult<N>]) =>
      pageStack.close(key, result),
  };
};

/**
 * Tells, when something comes late, whether the component is still there to follow it: its tab hasn't been left, and
 * its page hasn't closed, which it has from the moment it begins to move out.
 */
export const useIsOpen = () => {
  const key = useContext(PageContext);
  const isDrawn = useRef(false);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  return () => isDrawn.current && (key === 0 || pageStack.has(key));
};

/** For what lasts exactly as long as the page is open. It ends, once, from the moment when the page begins to move out. */
export const useWhileOpen = (begin: () => () => void) => {
  const key = useContext(PageContext);
  const start = useEffectEvent(begin);
  useEffect(() => {
    const finish = start();
    const end = () => {
      stopWatching();
      finish();
    };
    const stopWatching = pageStack.subscribe(() => {
      if (key !== 0 && !pageStack.has(key)) end();
    });
    return end;
  }, [key]);
};

/** Decides, while the page is on screen, what one step back does instead of closing it. */
export const useBack = (onBack: () => void) => {
  const key = useContext(PageContext);
  const react = useEffectEvent(onBack);
  useEffect(() => pageStack.onBack(key, () => react()), [key]);
};
