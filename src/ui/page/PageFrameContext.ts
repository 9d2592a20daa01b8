import { createContext } from 'react';

/** The frame of the page around a component, for menus that cover only that page. */
export const PageFrameContext = createContext<HTMLElement | null>(null);
