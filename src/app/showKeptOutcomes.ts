import { keptOutcomes } from '../services/payments/keptOutcomes';
import { store } from '../store/store';
import { Modal } from '../ui/dialog/Modal';
import type { DialogHandle } from '../ui/dialog/openDialog';

/** The open dialogs by the keys of their outcomes. They belong to one member. */
const dialogs = new Map<string, DialogHandle>();
let reader: string | undefined;

const closeDialogs = () => {
  const open = [...dialogs.values()];
  dialogs.clear();
  for (const { close } of open) close();
};

/** Shows the member what has become of payments whose answers came after a logout or got lost with their tab. */
export const showKeptOutcomes = async () => {
  const { isLogin, authInfo } = store.getState();
  const member = isLogin ? authInfo?.id : undefined;
  if (member !== reader) closeDialogs();
  reader = member;
  if (member === undefined) return;
  const outcomes = await keptOutcomes.list(member);
  for (const [key, { title, message }] of outcomes) {
    if (dialogs.has(key) || reader !== member) continue;
    const dialog = Modal.alert(message, {
      title,
      isAbovePages: true,
      onClose() {
        // Unless the login has ended, the member has read it.
        if (dialogs.delete(key)) keptOutcomes.remove(key);
      },
    });
    dialogs.set(key, dialog);
  }
};
