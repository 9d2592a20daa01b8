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
 * Guards what must not run twice at a time, such as a payment: while one run lasts, further calls do nothing, and the
 * button can show `isBusy`. A failure is told to the user.
 *
 * The action can return a function: what follows on the page, such as the login that begins with the answer. Neither
 * that nor the failure reaches a user who has left the page meanwhile.
 */
export const useAction = <Args extends readonly unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  report: keyof typeof reports = 'alert',
) => {
  // The state comes a moment later than the second of two quick presses.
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
