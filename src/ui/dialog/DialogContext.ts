import { createContext, use } from 'react';

export const DialogContext = createContext(() => {});

/** For what stands in a dialog: closes that dialog. */
export const useCloseDialog = () => use(DialogContext);
