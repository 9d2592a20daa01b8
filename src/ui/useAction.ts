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
 * Runs an action, such as a payment, one at a time: calls during a run do nothing. A failure is shown to the user.
 *
 * The action can return a function for what follows on the page, such as starting the login. After the user has left the
 * page, neither that function runs nor a failure is shown.
 */
export const useAction = <Args extends readonly unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  report: keyof typeof reports = 'alert',
) => {
  // The state would be too late for a double tap.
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
