import { Modal } from './Modal';

/** Shows that something is on its way, and gives it. Whoever sends the box away wants it no more and gets nothing. */
export const waitInBox = <T>(work: Promise<T>, text?: string): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const box = Modal.loading({ ...(text && { text }), onClose: () => resolve(undefined) });
    work.then(resolve, reject).then(box.close);
  });
