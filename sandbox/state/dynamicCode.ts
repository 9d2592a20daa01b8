import { createHmac, randomBytes } from 'node:crypto';

const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

/** A secret for authenticator apps: sixteen characters of Base32. */
export const createSecretKey = (): string =>
  [...randomBytes(16)].map((byte) => alphabet[byte % 32]).join('');

const decodeSecretKey = (secretKey: string) => {
  const bits = [...secretKey]
    .map((character) => alphabet.indexOf(character).toString(2).padStart(5, '0'))
    .join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
};

/** The six digits that an authenticator app shows for 30 seconds. Uses the machine's clock. */
export const computeDynamicCode = (secretKey: string, time = Date.now()): string => {
  const counter = Buffer.alloc(8);
  counter.writeUInt32BE(Math.floor(time / 30_000), 4);
  const digest = createHmac('sha1', decodeSecretKey(secretKey)).update(counter).digest();
  const offset = (digest.at(-1) ?? 0) % 16;
  const number = digest.readUInt32BE(offset) % 2 ** 31;
  return String(number % 1_000_000).padStart(6, '0');
};

/** Accepts the previous and the next code as well, since clocks differ. */
export const isDynamicCode = (secretKey: string, code: string): boolean =>
  [-30_000, 0, 30_000].some((step) => computeDynamicCode(secretKey, Date.now() + step) === code);
