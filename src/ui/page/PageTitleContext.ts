import { createContext } from 'react';

/** The title under which the page around a component is known; empty outside of all pages. */
export const PageTitleContext = createContext('');
