import type { Json } from '../json/parseJson';
import { asMap, readText, required } from '../json/read';

/** What an authenticator app needs to make the account's dynamic codes. */
export interface GoogleSecretKey {
  /** A picture in Base64. */
  readonly qrcode: string;
  readonly userName: string;
  readonly secretKey: string;
}

export const GoogleSecretKey = {
  fromJson(json: Json): GoogleSecretKey {
    const map = asMap(json);
    return {
      qrcode: required(readText, map, 'qrcode'),
      userName: required(readText, map, 'userName'),
      secretKey: required(readText, map, 'secretKey'),
    };
  },
};
