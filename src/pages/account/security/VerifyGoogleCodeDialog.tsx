import type { GoogleSecretKey } from '../../../domain/account/GoogleSecretKey';
import { InputGoogleCodeDialog } from '../../../ui/security/InputGoogleCodeDialog';
import { SecretKeyDetails, secretKeyTitle } from './SecretKeyDetails';

interface Props {
  readonly secret: GoogleSecretKey;
  /** Binds the account with the first code from the authenticator. */
  readonly successCallback: (code: string) => unknown;
}

/** Shows a new secret and asks for a first code. Rendered inside an open dialog. */
export const VerifyGoogleCodeDialog = ({ secret, successCallback }: Props) => (
  <InputGoogleCodeDialog title={secretKeyTitle} successCallback={successCallback}>
    <SecretKeyDetails {...secret} />
  </InputGoogleCodeDialog>
);
