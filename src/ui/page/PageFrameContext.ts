import { createContext } from 'react';

/** The frame of the page in which a component stands, for what is drawn over that page alone. */
export const PageFrameContext = createContext<HTMLElement | null>(null);
