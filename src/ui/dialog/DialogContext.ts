import { createContext, use } from 'react';

export const DialogContext = createContext(() => {});

/** Closes the dialog around a component. */
export const useCloseDialog = () => use(DialogContext);
