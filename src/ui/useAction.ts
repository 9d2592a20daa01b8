import { useRef, useState } from 'react';
import { useIsOpen } from '../navigation/PageContext';
import { errorMessage, isSessionEndError } from '../server/OapError';
import { Modal } from './dialog/Modal';
import { showToast } from './dialog/showToast';

const reports = {
  alert: (message: string) => void Modal.alert(message),
  toast: (message: string) => showToast(message, 'long'),
};

/**
 * Runs an action, one at a time: calls during a run do nothing. Shows a failure to the user. If the action returns a
 * function, calls it, for example to open the next page. Does neither once the user has left the page.
 */
export const useAction = <Args extends readonly unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  report: keyof typeof reports = 'alert',
) => {
  // The state updates too late to stop a double tap.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const isOpen = useIsOpen();

  const run = async (...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      const follow = await action(...args);
      if (typeof follow === 'function' && isOpen()) follow();
    } catch (error) {
      if (isOpen() && !isSessionEndError(error)) reports[report](errorMessage(error));
    }
    isRunning.current = false;
    setIsBusy(false);
  };

  return { run, isBusy };
};
