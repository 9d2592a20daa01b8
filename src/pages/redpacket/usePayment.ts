import { useIsOpen } from '../../navigation/PageContext';
import { errorMessage, isRefusal } from '../../server/OapError';
import { store } from '../../store/store';
import { checkChat } from '../../ui/checkChat';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { useAction } from '../../ui/useAction';

const getSession = () => store.getState().authInfo?.sid;

/**
 * Guards what sends money into the chat: one payment for each press, and none while nobody could get it. What goes wrong
 * is told to the payer wherever he is by then, since he may have paid.
 */
export const usePayment = (pay: () => Promise<void>) => {
  const isOpen = useIsOpen();
  return useAction(async () => {
    // A page that has paid can still be touched while it moves out.
    if (!isOpen() || !checkChat()) return;
    const session = getSession();
    try {
      await pay();
    } catch (error) {
      if (getSession() !== session) return;
      if (isRefusal(error)) showToast(errorMessage(error), 'long');
      else Modal.alert(errorMessage(error));
    }
  });
};
