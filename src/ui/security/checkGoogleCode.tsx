import { OauthApi } from '../../server/apis/OauthApi';
import { askInDialog } from '../dialog/askInDialog';
import { waitInBox } from '../dialog/waitInBox';
import { InputGoogleCodeDialog } from './InputGoogleCodeDialog';

/**
 * Asks for the dynamic code before an action that needs one. Returns an empty text if the account has no authenticator,
 * and undefined if the user cancels: then the action must not run.
 */
export const checkGoogleCode = async (): Promise<string | undefined> => {
  const isBound = await waitInBox(OauthApi.isEnableGoogleCode());
  if (!isBound) return isBound === false ? '' : undefined;
  return askInDialog<string>((answer) => <InputGoogleCodeDialog successCallback={answer} />);
};
