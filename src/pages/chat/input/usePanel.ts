import { useEffect, useRef, useState } from 'react';
import { useLayer } from '../../../ui/page/useLayer';

/** In milliseconds. The phone's keyboard takes this time to close before a panel can take its place. */
const delays = { emoji: 200, attachments: 100 };
export type PanelName = keyof typeof delays;

/** Opens at most one panel below the bar. The back key closes it first, like the phone's keyboard. */
export const usePanel = () => {
  const [panel, setPanel] = useState<PanelName>();
  const timer = useRef<number>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const closePanel = () => {
    clearTimeout(timer.current);
    setPanel(undefined);
  };

  useLayer(panel !== undefined, closePanel);

  /** Closes the open panel at once. */
  const openPanel = (name: PanelName) => {
    closePanel();
    timer.current = window.setTimeout(() => setPanel(name), delays[name]);
  };

  return { panel, openPanel, closePanel };
};
