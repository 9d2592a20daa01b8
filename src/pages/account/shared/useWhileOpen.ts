import { useContext } from 'react';
import { PageContext } from '../../../navigation/PageContext';
import { pageStack } from '../../../navigation/pageStack';

/**
 * For answers that mean something only to the page that asked. The result passes an answer or a failure on while the
 * page is open; one that comes later is dropped, with all that would follow it.
 */
export const useWhileOpen = () => {
  const key = useContext(PageContext);
  const isOpen = () => pageStack.getPages().some((page) => page.key === key);
  return <T>(answer: Promise<T>): Promise<T> =>
    new Promise((resolve, reject) => {
      answer.then(
        (value) => isOpen() && resolve(value),
        (error) => isOpen() && reject(error),
      );
    });
};
