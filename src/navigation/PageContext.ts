import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useSyncExternalStore,
} from 'react';
import type { PageName, PageResult } from './Pages';
import { pageStack } from './pageStack';

/** The key of the page around a component, or 0 outside of all pages. */
export const PageContext = createContext(0);

/** Returns a `close` for the page around the component, which may be covered. Repeated calls do nothing. */
export const usePage = <N extends PageName>() => {
  const key = useContext(PageContext);
  return {
    close: (...[result]: PageResult<N> extends undefined ? [] : [result: PageResult<N>]) =>
      pageStack.close(key, result),
  };
};

/** Whether the component's page is the topmost one. While pages slide, the one below is visible too. */
export const useIsOnTop = () => {
  const key = useContext(PageContext);
  return useSyncExternalStore(pageStack.subscribe, () => pageStack.getTopKey() === key);
};

/** Returns a check for async code: false once the component has unmounted or its page is closing. */
export const useIsOpen = () => {
  const key = useContext(PageContext);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current && (key === 0 || pageStack.has(key));
};

/**
 * Runs an effect for as long as the page is open. Its cleanup runs once, when the page closes: before the page has slid
 * out.
 */
export const useWhileOpen = (begin: () => () => void) => {
  const key = useContext(PageContext);
  const start = useEffectEvent(begin);
  useEffect(() => {
    let finish: (() => void) | undefined = start();
    const end = () => {
      stopWatching();
      finish?.();
      finish = undefined;
    };
    const stopWatching = pageStack.subscribe(() => {
      if (key !== 0 && !pageStack.has(key)) end();
    });
    return end;
  }, [key]);
};

/** Replaces what one step back does to the page. */
export const useBack = (onBack: () => void) => {
  const key = useContext(PageContext);
  const react = useEffectEvent(onBack);
  useEffect(() => pageStack.onBack(key, () => react()), [key]);
};
