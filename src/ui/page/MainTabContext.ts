import { createContext } from 'react';

/** Whether a page stands in a tab of the main screen: it can't be replaced there and has nothing to go back to. */
export const MainTabContext = createContext(false);
