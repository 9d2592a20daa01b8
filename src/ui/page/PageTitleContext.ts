import { createContext } from 'react';

/** The title of the page around a component, or empty outside of all pages. */
export const PageTitleContext = createContext('');
