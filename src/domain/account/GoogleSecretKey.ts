import { needed, readText } from '../json/read';
import { record } from '../json/record';

/** What an authenticator app needs to make the account's dynamic codes. */
export interface GoogleSecretKey extends ReturnType<typeof GoogleSecretKey.fromJson> {}
export const GoogleSecretKey = {
  fromJson: record({
    /** A picture in Base64. */
    qrcode: needed(readText),
    userName: needed(readText),
    secretKey: needed(readText),
  }),
};
