import { Modal } from '../../ui/dialog/Modal';

/** Shows that something is on its way. Who sends the box away isn't interested in the result any more. */
export const waitInBox = async <T>(work: Promise<T>): Promise<T | undefined> => {
  const box = Modal.loading({ text: '数据加载中...' });
  try {
    const result = await work;
    return box.isOpen() ? result : undefined;
  } finally {
    box.close();
  }
};
