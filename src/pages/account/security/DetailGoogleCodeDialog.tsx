import type { GoogleSecretKey } from '../../../domain/account/GoogleSecretKey';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { DialogFrame } from '../../../ui/dialog/DialogFrame';
import { SecretKeyDetails, secretKeyTitle } from './SecretKeyDetails';

/** Shows the secret of the present binding, for another device. Rendered inside an open dialog. */
export const DetailGoogleCodeDialog = ({ secret }: { readonly secret: GoogleSecretKey }) => (
  <DialogFrame title={secretKeyTitle} buttons={[{ text: '关闭', onPress: useCloseDialog() }]}>
    <SecretKeyDetails {...secret} />
  </DialogFrame>
);
