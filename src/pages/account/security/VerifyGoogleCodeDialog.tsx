import type { GoogleSecretKey } from '../../../domain/account/GoogleSecretKey';
import { InputGoogleCodeDialog } from '../../../ui/security/InputGoogleCodeDialog';
import { SecretKeyDetails, secretKeyTitle } from './SecretKeyDetails';

interface Props {
  readonly secret: GoogleSecretKey;
  /** Binds with a code that the authenticator has made from the secret. */
  readonly successCallback: (code: string) => unknown;
}

/** Shows a new secret and asks for a first code. It stands in an open dialog. */
export const VerifyGoogleCodeDialog = ({ secret, successCallback }: Props) => (
  <InputGoogleCodeDialog title={secretKeyTitle} successCallback={successCallback}>
    <SecretKeyDetails {...secret} />
  </InputGoogleCodeDialog>
);
