import { Modal } from './Modal';

/** Shows a loading box until the work is done. Returns undefined if the user closes the box first. */
export const waitInBox = <T>(work: Promise<T>, text?: string): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const box = Modal.loading({ ...(text && { text }), onClose: () => resolve(undefined) });
    work.then(resolve, reject).then(box.close);
  });
