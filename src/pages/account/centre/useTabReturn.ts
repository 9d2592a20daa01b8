import { useEffect, useEffectEvent, useRef } from 'react';
import { pageStack } from '../../../navigation/pageStack';

/** Calls when the page's tab is chosen again, not when a page that lay over the main screen has closed. */
export const useTabReturn = (onReturn: () => void) => {
  const wasLeft = useRef(false);
  const react = useEffectEvent(onReturn);
  useEffect(() => {
    if (wasLeft.current) react();
    return () => {
      wasLeft.current = pageStack.getPages().at(-1)?.name === 'MainApp';
    };
  }, []);
};
