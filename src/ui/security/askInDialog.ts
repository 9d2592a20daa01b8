import type { ReactNode } from 'react';
import { Modal } from '../dialog/Modal';

/** Opens a dialog for one answer, which also closes it. Gives nothing when the user leaves without one. */
export const askInDialog = <T>(
  build: (answer: (value: T) => void) => ReactNode,
): Promise<T | undefined> =>
  new Promise((resolve) => {
    const answer = (value: T) => {
      resolve(value);
      dialog.close();
    };
    const dialog = Modal.open(build(answer), { onClose: () => resolve(undefined) });
  });
