import { useEffect, useRef, useState } from 'react';
import { useLayer } from '../../../ui/page/useLayer';

/** The time that the phone's keyboard takes to slide away, in milliseconds, before a panel comes in its place. */
const delays = { emoji: 200, attachments: 100 };
export type PanelName = keyof typeof delays;

/** One panel at most is open under the bar. The way back closes it first, as it does with the phone's keyboard. */
export const usePanel = () => {
  const [panel, setPanel] = useState<PanelName>();
  const timer = useRef<number>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const closePanel = () => {
    clearTimeout(timer.current);
    setPanel(undefined);
  };

  useLayer(panel !== undefined, closePanel);

  /** Whatever was open closes at once. */
  const openPanel = (name: PanelName) => {
    closePanel();
    timer.current = window.setTimeout(() => setPanel(name), delays[name]);
  };

  return { panel, openPanel, closePanel };
};
