import { useEffect, useRef, useState } from 'react';

/** The time that the phone's keyboard takes to slide away, in milliseconds, before a panel comes in its place. */
const delays = { emoji: 200, attachments: 100 };
export type PanelName = keyof typeof delays;

/** One panel at most is open under the bar. */
export const usePanel = () => {
  const [panel, setPanel] = useState<PanelName>();
  const timer = useRef<number>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const closePanel = () => {
    clearTimeout(timer.current);
    setPanel(undefined);
  };

  /** Whatever was open closes at once. */
  const openPanel = (name: PanelName) => {
    closePanel();
    timer.current = window.setTimeout(() => setPanel(name), delays[name]);
  };

  return { panel, openPanel, closePanel };
};
