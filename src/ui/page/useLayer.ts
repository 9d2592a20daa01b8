import { use, useEffect, useEffectEvent } from 'react';
import { goBack, openLayer } from '../../navigation/layers';
import { useIsSeen } from './Kept';
import { PageFrameContext } from './PageFrameContext';

/** Lets the back key and Escape close a menu over a part of the page, while the menu is visible. */
export const useLayer = (isShown: boolean, onClose: () => void) => {
  const page = use(PageFrameContext);
  const isOpen = useIsSeen() && isShown;
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const frame = page.current;
    if (!frame || !isOpen) return;
    const closeLayer = openLayer(() => close());
    const leave = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') goBack();
    };
    frame.addEventListener('keydown', leave);
    return () => {
      frame.removeEventListener('keydown', leave);
      closeLayer();
    };
  }, [page, isOpen]);
};
