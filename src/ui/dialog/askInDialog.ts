import type { ReactNode } from 'react';
import { type DialogOptions, openDialog } from './openDialog';

/** Opens a dialog, a sheet or a drawer until the user answers. Returns undefined if it closes without an answer. */
export const askInDialog = <T>(
  build: (answer: (value: T) => void) => ReactNode,
  options?: Omit<DialogOptions, 'onClose'>,
): Promise<T | undefined> =>
  new Promise((resolve) => {
    const answer = (value: T) => {
      resolve(value);
      dialog.close();
    };
    const dialog = openDialog(build(answer), { ...options, onClose: () => resolve(undefined) });
  });
