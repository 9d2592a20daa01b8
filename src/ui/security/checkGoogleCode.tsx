import { OauthApi } from '../../server/apis/OauthApi';
import { askInDialog } from '../dialog/askInDialog';
import { Modal } from '../dialog/Modal';
import { InputGoogleCodeDialog } from './InputGoogleCodeDialog';

/**
 * The step before whatever the dynamic code guards. Gives the code, or an empty text where the account needs none.
 * Gives nothing when the user has left the dialog: then the guarded step must not run.
 */
export const checkGoogleCode = async (): Promise<string | undefined> => {
  // Nobody leaves the page meanwhile: the code would be asked for on another one.
  const box = Modal.loading({ barrierDismissible: false });
  try {
    const isBound = await OauthApi.isEnableGoogleCode();
    // The end of a session or a maintenance has taken the page away, and with it whoever wanted this.
    if (!box.isOpen()) return undefined;
    if (!isBound) return '';
  } finally {
    box.close();
  }
  return askInDialog<string>((answer) => <InputGoogleCodeDialog successCallback={answer} />);
};
