import { createContext, type RefObject } from 'react';

/**
 * The frame of the page around a component, for menus that cover only that page. A ref, because setting a state would
 * render the page twice and send its requests before the first paint.
 */
export const PageFrameContext = createContext<RefObject<HTMLElement | null>>({ current: null });
