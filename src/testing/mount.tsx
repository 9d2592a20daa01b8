import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished, vi } from 'vitest';
import { Kept } from '../ui/page/Kept';

/** Renders an element into the document until the test ends. */
export const mount = async (element: ReactNode) => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  /** Renders again, with `isSeen` false as on a covered page. */
  const render = (next: ReactNode, isSeen = true) =>
    act(async () => root.render(<Kept isSeen={isSeen}>{next}</Kept>));
  /** Clicks the first match, or the first one with exactly this text. */
  const click = (selector: string, text?: string) => {
    const matches = [...place.querySelectorAll<HTMLElement>(selector)];
    const target = matches.find(({ textContent }) => text === undefined || textContent === text);
    if (!target) throw new Error(`Nothing to click: ${selector} ${text ?? ''}`);
    return act(async () => target.click());
  };
  onTestFinished(async () => {
    await act(async () => root.unmount());
    place.remove();
  });
  await render(element);
  return { place, render, click };
};
