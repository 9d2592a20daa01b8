import { use, useEffect, useEffectEvent } from 'react';
import { goBack, openLayer } from '../../navigation/layers';
import { PageFrameContext } from './PageFrameContext';

/** Lets the way back and Escape close what hangs over a part of the page, as long as it is open. */
export const useLayer = (isOpen: boolean, onClose: () => void) => {
  const frame = use(PageFrameContext);
  const close = useEffectEvent(onClose);
  useEffect(() => {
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
  }, [frame, isOpen]);
};
