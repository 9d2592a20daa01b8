import { ecb } from '@noble/ciphers/aes.js';
import { bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

const toBase64 = (bytes: Uint8Array) => {
  let binary = '';
  for (let start = 0; start < bytes.length; start += 0x8000)
    binary += String.fromCharCode(...bytes.subarray(start, start + 0x8000));
  return btoa(binary);
};

/** Ten times as fast as `Uint8Array.from`, which is noticeable on a phone with a thousand friends. */
const fromBase64 = (text: string) => {
  const binary = atob(text.trim());
  return new Uint8Array(binary.length).map((_, index) => binary.charCodeAt(index));
};

/**
 * The cipher of requests, answers and socket frames: AES-128 in ECB mode with PKCS#5 padding, a key of 32 hexadecimal
 * digits, and Base64 for the result.
 */
export const encryptText = (text: string, key: string): string =>
  toBase64(ecb(hexToBytes(key)).encrypt(utf8ToBytes(text)));

export const decryptText = (cipherText: string, key: string): string =>
  bytesToUtf8(ecb(hexToBytes(key)).decrypt(fromBase64(cipherText)));
