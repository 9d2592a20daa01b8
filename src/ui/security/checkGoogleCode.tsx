import { OauthApi } from '../../server/apis/OauthApi';
import { askInDialog } from '../dialog/askInDialog';
import { waitInBox } from '../dialog/waitInBox';
import { InputGoogleCodeDialog } from './InputGoogleCodeDialog';

/**
 * The step before whatever the dynamic code guards. Gives the code, or an empty text where the account needs none.
 * Gives nothing when the user has left the dialog, or the box before it: then the guarded step must not run.
 */
export const checkGoogleCode = async (): Promise<string | undefined> => {
  const isBound = await waitInBox(OauthApi.isEnableGoogleCode());
  if (!isBound) return isBound === false ? '' : undefined;
  return askInDialog<string>((answer) => <InputGoogleCodeDialog successCallback={answer} />);
};
