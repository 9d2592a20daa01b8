import { createContext } from 'react';

/** Whether a page is in a tab of the main screen, where it has no back button and can't be replaced. */
export const MainTabContext = createContext(false);
