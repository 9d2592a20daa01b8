import { OauthApi } from '../../server/apis/OauthApi';
import { errorMessage } from '../../server/OapError';
import { askInDialog } from '../dialog/askInDialog';
import { Modal } from '../dialog/Modal';
import { InputGoogleCodeDialog } from './InputGoogleCodeDialog';

/**
 * The step before whatever the dynamic code guards. Gives the code, or an empty text where the account needs none.
 * Gives nothing when the user has left the dialog or the question failed, which is told here: then the guarded step
 * must not run.
 */
export const checkGoogleCode = async (): Promise<string | undefined> => {
  try {
    if (!(await Modal.loadingWhile(OauthApi.isEnableGoogleCode()))) return '';
  } catch (error) {
    Modal.alert(errorMessage(error));
    return undefined;
  }
  return askInDialog<string>((answer) => <InputGoogleCodeDialog successCallback={answer} />);
};
