import { needed, readText } from '../json/read';
import { record } from '../json/record';

/** The secret for an authenticator app, which makes the account's dynamic codes from it. */
export interface GoogleSecretKey extends ReturnType<typeof GoogleSecretKey.fromJson> {}
export const GoogleSecretKey = {
  fromJson: record({
    /** A picture in Base64. */
    qrcode: needed(readText),
    userName: needed(readText),
    secretKey: needed(readText),
  }),
};
