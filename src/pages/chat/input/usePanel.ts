import { useEffect, useRef, useState } from 'react';
import { useLayer } from '../../../ui/page/useLayer';

/** The time in milliseconds that the phone's keyboard needs to close before a panel replaces it. */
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

  /** Closes the present panel at once. The new one follows after its delay. */
  const openPanel = (name: PanelName) => {
    closePanel();
    timer.current = window.setTimeout(() => setPanel(name), delays[name]);
  };

  return { panel, openPanel, closePanel };
};
