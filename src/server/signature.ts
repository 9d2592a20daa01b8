import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Signs the texts exactly as sent: the secret, every key with its value in key order, the secret. */
export const signParameters = (
  params: Readonly<Record<string, string>>,
  secret: string,
): string => {
  const signed = Object.keys(params)
    .sort()
    .map((key) => key + params[key]);
  return bytesToHex(sha1(utf8ToBytes(secret + signed.join('') + secret)));
};
